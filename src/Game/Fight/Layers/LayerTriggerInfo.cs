namespace Client.Scenes.Fight;

/// <summary>How many triggers and sentinels have been seen, and for the local player also how many there are.</summary>
public sealed class LayerTriggerInfo : LayerViewBase
{
    private const float RefreshSeconds = 1;

    /// <summary>Sentinels, then the triggers in the order of their ids.</summary>
    [Scene] public Label[] P1Labels = [], P2Labels = [];
    [Scene] public Image[] Icons = [];
    /// <summary>A touch here explains the numbers.</summary>
    [Scene] public Graphic? TriggerTips;

    private float _rest;

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Default;

    protected override void Open()
    {
        foreach (var (id, icon) in Icons.Index()) icon.Sprite =
            GameData.GetSpriteFromAtlas(id == 0 ? GameData.GetSentinelIconAssetName() : GameData.GetTriggerIconAssetName((byte)id));
        UpdateDisplayInfo_();
    }

    protected override void Close() => Model!.TryHideInstantMessage(InstantMessageId.TriggerInfo);

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        if (Context!.HasJudged || Model!.SelectedMenuButtonId == MenuButtonId.Exit || Model.OverlayRequested) return Leave(s, Closed);
        if (IsTouching && TriggerTips != null && Touched == TriggerTips) Model.RequestInstantMessage(InstantMessageId.TriggerInfo, false);
        _rest -= Dt;
        if (_rest > 0) return StateStackResult.Yield;
        _rest += RefreshSeconds;
        UpdateDisplayInfo_();
        return StateStackResult.Yield;
    }

    private void UpdateDisplayInfo_()
    {
        Show(Context!.P1, P1Labels, isOpen: true);
        Show(Context.P2, P2Labels, isOpen: false);
    }

    private static void Show(PlayerContext player, Label[] labels, bool isOpen)
    {
        player.CountTriggerAndSentinel();
        foreach (var (id, label) in labels.Index())
        {
            var (seen, all) = id == 0
                ? (player.GetPublicSentinelCount(), player.GetTotalSentinelCount())
                : (player.GetPublicTriggerCount(id), player.GetTotalTriggerCount(id));
            label.Text = $"{seen}/<size=20>{(isOpen ? all : "x")}</size>";
        }
    }
}
