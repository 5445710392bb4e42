namespace Client.Scenes.Fight;

/// <summary>
/// A unit's name between two bars that open in its side's colour. To use it, a cut-in puts it into its layout and calls <see cref="Setup"/>.
/// </summary>
public sealed class CutinNamePlate : Component
{
    private const float Width = 320, Shut = 150, Opened = 210;

    [Scene] public Label? UnitName;
    [Scene] public Transform? PlayerBarR, PlayerBarL, OppoBarR, OppoBarL;

    public UnitContext? Unit { get; private set; }
    public PlayerContext? Player { get; private set; }
    public StateStack Fsm { get; } = new();

    private Transform?[] Bars => Player?.IsOwner == true ? [PlayerBarL, PlayerBarR] : [OppoBarL, OppoBarR];

    public void Setup(UnitContext unit)
    {
        (Unit, Player) = (unit, unit.Player);
        if (UnitName != null) UnitName.Text = unit.Name;
        foreach (var bar in (Transform?[])[PlayerBarL, PlayerBarR, OppoBarL, OppoBarR]) GameHelper.SetActive(bar, Bars.Contains(bar));
        ShowBars(Shut, 0);
        ShowName(0);
        Fsm.Init(RideCutinNamePlate());
    }

    protected override void OnFrame() => Fsm.Tick();
    protected override void OnDestroyed() => Fsm.Term();

    private IEnumerator RideCutinNamePlate()
    {
        yield return CoRun(0.2f, t => ShowBars(Shut, t));
        yield return CoRun(0.2f, t => ShowBars(Height(t), 1));
        yield return CoRun(0.4f, ShowName);
        yield return SharedCoroutines.WaitForSeconds(0.6f);
        yield return CoRun(0.4f, t =>
        {
            ShowBars(Height(1 - t), 1 - t);
            ShowName(1 - t);
        });
    }

    private static IEnumerator CoRun(float seconds, Action<float> show)
    {
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + Director.DeltaTime / seconds);
            show(t);
            yield return null;
        }
    }

    private static float Height(float t) => float.Lerp(Shut, Opened, Tween.At(Ease.OutQuint, t));

    private void ShowBars(float height, float alpha)
    {
        foreach (var bar in Bars)
        {
            bar?.Resize(Width, height);
            if (bar?.Object.Get<Image>() is var image && image != null) image.Color = Color.White.WithAlpha(alpha);
        }
    }

    private void ShowName(float alpha)
    {
        if (UnitName != null) UnitName.Color = Color.White.WithAlpha(alpha);
    }
}
