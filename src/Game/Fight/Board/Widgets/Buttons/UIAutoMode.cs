namespace Client.Scenes.Fight;

/// <summary>Lets the computer play for the player. While it does, the button has a frame of light and its word pulses.</summary>
public sealed class UIAutoMode : FightWidget
{
    /// <summary>Half of what the word fades by, so that it can always be read.</summary>
    private const float Breath = 0.25f;

    [Scene] public Image? FrameImage;
    /// <summary>Off, on.</summary>
    [Scene] public Sprite[] FrameSprites = [];
    [Scene] public Label? TextAuto;
    [Scene] public SceneObject? SpeedButton;
    /// <summary>How fast the word pulses, per frame.</summary>
    [Scene] public float Variable = 0.08f;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (Context != null) GameHelper.SetActive(Object, Context.AutoModeRequired);
    }

    protected override void Follow(float dt)
    {
        var on = Model!.AutoModeRequested;
        var frame = FrameSprites.SafeGetElementAt(on ? 1 : 0);
        if (FrameImage != null && frame != null) FrameImage.Sprite = frame;
        if (TextAuto != null) TextAuto.Color = TextAuto.Color with { A = on ? 1 - Breath * (1 + MathF.Sin(Variable * Clock.Frame)) : 1 };
        GameHelper.SetActive(SpeedButton, on);
    }
}

public sealed class UIAutoSpeed : FightWidget
{
    [Scene] public Label? TextSpeed;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (Context != null) GameHelper.SetActive(Object, Context.AutoModeRequired);
    }

    protected override void Follow(float dt) => Say(TextSpeed, Model!.AutoSpeedRequested ? "x5" : "x3");
}
