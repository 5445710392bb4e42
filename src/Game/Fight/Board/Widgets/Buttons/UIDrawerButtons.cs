using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A drawer at the board's edge, with buttons that are needed only now and then.</summary>
public sealed class UIDrawerButtons : FightWidget
{
    private const float Seconds = 0.1f;

    [Scene] public Transform? Frame;
    [Scene] public float MinW = 45, MaxW = 325;
    /// <summary>On the handle.</summary>
    [Scene] public Label? Caption;
    /// <summary>On the handle. It points the way the drawer will slide.</summary>
    [Scene] public Transform? Arrow;
    [Scene] public Button[] Buttons = [];

    public bool ShouldShow { get; set; }
    /// <summary>How far it is open.</summary>
    public float XRatio { get; private set; }
    public bool Interactable => ShouldShow && XRatio >= 1;

    public void Show() => Slide(true, "decide_small", "Close");
    public void Hide() => Slide(false, "swipe", "Open");

    public void Toggle()
    {
        if (ShouldShow) Hide();
        else Show();
    }

    protected override void Follow(float dt)
    {
        if (Model!.SelectedMenuButtonId == MenuButtonId.Drawer) Toggle();
        XRatio = Math.Clamp(XRatio + (ShouldShow ? dt : -dt) / Seconds, 0, 1);
        Frame?.Resize(float.Lerp(MinW, MaxW, XRatio), Frame.Size.Y);
        if (Arrow != null) Arrow.LocalAngles = new(0, 0, 180 * XRatio);
        foreach (var button in Buttons)
            if (button.Interactable != XRatio >= 1) button.Interactable = XRatio >= 1;
    }

    private void Slide(bool open, string cue, string caption)
    {
        if (ShouldShow == open) return;
        ShouldShow = open;
        SoundManager.PlayCommon(cue);
        Say(Caption, caption);
    }
}
