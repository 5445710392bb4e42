namespace Client.Scripts;

/// <summary>How full the machine's battery is, and whether a cable feeds it.</summary>
public sealed class UIBattery : Component
{
    [Scene] public Image? Bar;
    [Scene] public Transform? Charging;
    /// <summary>Seconds between two readings.</summary>
    [Scene] public float Interval = 1;
    private float _timer;

    protected override void OnFrame()
    {
        _timer -= Director.DeltaTime;
        if (_timer > 0) return;
        _timer = Interval;
        if (Bar != null) Bar.Fill = Device.BatteryLevel;
        GameHelper.SetActive(Charging, Device.Battery is BatteryStatus.Charging or BatteryStatus.NotCharging or BatteryStatus.Full);
    }
}
