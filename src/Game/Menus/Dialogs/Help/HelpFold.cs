namespace Client.Scenes.Menus;

/// <summary>A row of the manual that unfolds what belongs to it, while its arrow turns.</summary>
public abstract class HelpFold : Component
{
    private const float TurnSeconds = 0.1f;

    [Scene] public Transform? ArrowImage;

    /// <summary>The arrow is still turning: taps are ignored.</summary>
    public bool TweenRotating { get; private set; }
    public bool IsOpen { get; private set; }

    /// <summary>What shows while the row is open.</summary>
    protected abstract IEnumerable<SceneObject> Inside { get; }

    [SceneCall]
    public void OnClicked()
    {
        if (!TweenRotating) Turn();
    }

    protected void Turn()
    {
        IsOpen = !IsOpen;
        foreach (var o in Inside) GameHelper.SetActive(o, IsOpen);
        TweenRotating = true;
        var from = ArrowImage!.LocalAngles.Z;
        Tween.Run(this, from, from + 180, TurnSeconds, Ease.OutCubic, z => ArrowImage.LocalAngles = new(0, 0, z), () =>
        {
            TweenRotating = false;
            if (IsOpen) Object.All<LayerMenuHelpDialog>(Reach.Above).FirstOrDefault()?.Follow([Object, .. Inside]);
        });
    }

    /// <summary>A reader who comes back finds the row folded.</summary>
    protected override void OnDisable()
    {
        foreach (var o in Inside) GameHelper.SetActive(o, false);
        IsOpen = TweenRotating = false;
        if (ArrowImage != null) ArrowImage.LocalAngles = default;
    }
}
