package com.vindaro.calls

import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class CallServiceModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("CallService")

    Function("start") { title: String ->
      // The app is in front when a call begins, so the service may start as any other and go to the foreground itself.
      context.startService(Intent(context, CallService::class.java).putExtra(CallService.TITLE, title)) != null
    }

    Function("stop") {
      context.stopService(Intent(context, CallService::class.java))
    }
  }
}
