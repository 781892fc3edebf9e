package com.vindaro.calls

import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.ServiceInfo
import android.os.Build
import android.os.IBinder
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat

/** While it runs, the system leaves a call its microphone and its line, whatever app is in front. */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val channel = NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_DEFAULT)
      .setName("Service to keep call alive")
      .setLightsEnabled(false)
      .setVibrationEnabled(false)
      .setSound(null, null)
      .build()
    NotificationManagerCompat.from(this).createNotificationChannel(channel)

    val app = packageManager.getLaunchIntentForPackage(packageName)
    // The app's own icon would be a white blob there; expo-notifications brings this one.
    val icon = resources.getIdentifier("notification_icon", "drawable", packageName)
    val notification = NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(icon)
      .setContentTitle(intent?.getStringExtra(TITLE))
      .setContentIntent(app?.let { PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE) })
      .setOngoing(true)
      .build()
    val type = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE else 0
    try {
      ServiceCompat.startForeground(this, NOTIFICATION, notification, type)
    } catch (_: RuntimeException) {
      // Not allowed now: the call goes on for as long as the app is in front.
      stopSelf()
    }
    return START_NOT_STICKY
  }

  companion object {
    const val TITLE = "title"
    private const val CHANNEL = "CallInProgress"
    private const val NOTIFICATION = 7130
  }
}
