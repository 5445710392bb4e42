using Client.Scenes.Menus;
using Server.Common;

namespace Client.Scripts;

/// <summary>Notifies players who are doing something else that their stamina is full. It follows every change of the stamina.</summary>
public sealed class Notifications : Singleton<Notifications>
{
    public enum NotificationId { None, Stamina }

    private const string StaminaTrigger = "NOTIFICATION_STAMINA";

    private bool _isStarted, _followsStamina;
    private int _stamina;

    /// <summary>Whether it has begun to tick: before that, nothing is scheduled or cancelled.</summary>
    public static bool Initialized => Instance?._isStarted == true;
    public static int CurrentStamina => StaminaHelper.GetStamina();

    private static INotifier? Notifier => (INotifier?)Loop.Host.Service(typeof(INotifier));

    /// <summary>Starts following the stamina, after a login.</summary>
    public static void SetupTags()
    {
        var here = Instance;
        if (here == null || gv.Instance?.My == null) return;
        (here._followsStamina, here._stamina) = (true, -1);
    }

    /// <summary>Schedules the notification for full stamina again, or cancels it.</summary>
    public static void UpdateStamina()
    {
        if (!Initialized || gv.Instance?.My is not { } my) return;
        var missing = GameOptions.StaminaNotificationEnabled ? my.MaxStamina - CurrentStamina : 0;
        if (missing > 0) ScheduleNotification(my.LastRecoveredTime + missing * MenuDefines.StaminaRecoverTime, NotificationId.Stamina);
        else CancelNotification(NotificationId.Stamina);
    }

    /// <summary>Schedules a notification, unless it would be due within a second.</summary>
    public static void ScheduleNotification(DateTime localTime, NotificationId id)
    {
        var seconds = (int)(localTime - Director.CurrentTime).TotalSeconds;
        var words = GameData.NotificationTable?.Records.Find(row => row.Trigger == StaminaTrigger);
        if (seconds < 1) CancelNotification(id);
        else Notifier?.Schedule((int)id, seconds, words?.NotificationTitle ?? "", words?.NotificationText ?? "");
    }

    public static void CancelNotification(NotificationId id)
    {
        if (Initialized) Notifier?.Cancel((int)id);
    }

    protected override void OnStart()
    {
        Notifier?.ClearBadge();
        _isStarted = true;
    }

    protected override void OnFrame()
    {
        if (!_followsStamina || gv.Instance?.My is not { } my || my.Stamina == _stamina) return;
        _stamina = my.Stamina;
        UpdateStamina();
    }
}
