package com.vindaro.engagement

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import com.clevertap.android.sdk.CleverTapAPI

/**
 * Shows what the engagement service sends. Its messages carry no words that the system would show by itself, and the app
 * need not run. All other messages are for expo-notifications, which also hears when one of these is opened.
 */
class EngagementMessages : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    val message = intent.extras ?: return
    if (message.containsKey("wzrk_pn")) CleverTapAPI.createNotification(context.applicationContext, message)
  }
}
