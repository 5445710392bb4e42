using System.Globalization;

namespace Client.Scenes.DebugMenu;

/// <summary>A stopwatch. Pausing it stops only the display.</summary>
public sealed class GachaSecondsCounter : Component
{
    [Scene] public Label? Number;

    public bool DoCountup { get; private set; }
    public double Timer { get; private set; }

    public void Start() => (Timer, DoCountup) = (0, true);
    public void Pause() => DoCountup = false;
    public void Resume() => DoCountup = true;
    public void Stop() => DoCountup = false;

    public void Reset()
    {
        (Timer, DoCountup) = (0, false);
        if (Number != null) Number.Text = "-";
    }

    protected override void OnFrame()
    {
        Timer += Director.DeltaTime;
        if (DoCountup && Number != null) Number.Text = Timer.ToString("f3", CultureInfo.InvariantCulture);
    }
}
