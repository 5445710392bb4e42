namespace Client.Scenes.Fight;

/// <summary>
/// What a player can still pay, how many cards are in the piles, and buttons to open them. Only numbers above 0 are shown;
/// those of the deck and the drop pile are on the piles themselves. The panel slides away while something fills the screen.
/// </summary>
public sealed class UIZonePanel : FightWidget
{
    private const float SlidesPerSecond = 2, HandTop = -382, BeatSeconds = 1.2f, Swell = 0.25f;

    [Scene] public int PlayerIndex;
    /// <summary>The part that slides.</summary>
    [Scene] public Transform? Base;
    [Scene] public Group? CanvasGroup;
    [Scene] public SceneObject? ViewMode;
    [Scene] public Label? CBLabel, SBLabel, DropCount, BindCount, RestLabel;
    /// <summary>Behind the deck's number when few cards are left. It pulses.</summary>
    [Scene] public Image? FewCards;
    /// <summary>Where the panel is when it has slid away.</summary>
    [Scene] public float YPosition;

    private float _beat;

    public bool ShouldShow { get; private set; }
    /// <summary>0 = in view, 1 = slid away.</summary>
    public float YRatio { get; private set; } = 1;
    public bool Interactable => ShouldShow && YRatio <= 0;

    public void Show() => ShouldShow = true;
    public void Hide() => ShouldShow = false;
    public void ShowViewButton() => GameHelper.SetActive(ViewMode, true);
    public void HideViewButton() => GameHelper.SetActive(ViewMode, false);

    [SceneCall]
    public void OnMenuButtonClicked(MenuButtonId value)
    {
        if (Interactable) Model?.OnMenuButtonClicked(value);
    }

    protected override void Follow(float dt)
    {
        var player = Context!.Players[PlayerIndex];
        Count(CBLabel, player.CounterCost);
        Count(SBLabel, player.SoulCost);
        Count(BindCount, player.BindUnits.Count(UnitContext.IsValid));
        Count(DropCount, player.DropUnits.Count(UnitContext.IsValid), player.UIContext?.DropZone);
        Count(RestLabel, player.LibraryUnitCount, player.UIContext?.Library);
        Warn(player.RunsOut, dt);
        YRatio = Math.Clamp(YRatio + (ShouldShow ? -1 : 1) * SlidesPerSecond * dt, 0, 1);
        if (Base != null) Base.LocalPosition = Base.LocalPosition with { Y = YPosition * YRatio };
        if (CanvasGroup != null) CanvasGroup.Alpha = 1 - YRatio;
    }

    private void Warn(bool runsOut, float dt)
    {
        if (FewCards == null || RestLabel == null) return;
        GameHelper.SetActive(FewCards, runsOut);
        _beat = runsOut ? (_beat + dt / BeatSeconds) % 1 : 0;
        FewCards.Transform.LocalScale = RestLabel.Transform.LocalScale = new(1 + Swell * MathF.Pow(MathF.Sin(MathF.PI * _beat), 4));
    }

    /// <summary>The number is on its button, which is placed on the pile, if one is given.</summary>
    private void Count(Label? label, int number, PileController? pile = null)
    {
        if (label == null) return;
        var button = label.Transform.Parent!;
        Say(label, $"{number}");
        GameHelper.SetActive(button, number > 0);
        var camera = Model!.MainCamera;
        if (pile == null || camera == null) return;
        var at = FightUtil.WorldToTargetPoint(pile.Transform.Position, camera, clamp: false) with { Z = 0 };
        button.AnchoredPosition = at;
        // While the camera moves, the pile may be behind the hand; cards on display cover both piles.
        var isBelowHand = PlayerIndex == 0 && at.Y < HandTop && Context!.P1.HandsSunk <= 0;
        if (isBelowHand || Context!.Players[PlayerIndex].DisplayingCardCount > 0) GameHelper.SetActive(button, false);
    }
}
