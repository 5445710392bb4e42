using Client.Scripts;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventProgressButtonId { None, Close }

/// <summary>The picture with the cards that still cover it, below it the won ones, and the prizes for beating the boss.</summary>
public sealed class LayerSeasonEventProgress : LayerSeasonEventDialog<LayerSeasonEventProgressButtonId>
{
    [Scene] private UIClearStill? _clearStill;
    [Scene] private CircularViewerMenu? _deckScrollView, _prizeScrollView;
    [Scene] private Label? _whoLabel, _countLabel, _deckNameLabel, _prizeLabel;
    [Scene] private UIGauge? _gauge;
    [Scene] private SceneObject? _noCardLabel;

    public override void Reset()
    {
        base.Reset();
        _deckScrollView?.ClearRecords();
        _prizeScrollView?.ClearRecords();
        _clearStill?.Clear();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _deckScrollView?.Tick();
        _prizeScrollView?.Tick();
    }

    public static Answer Open(StateStack s, IOpener from) => WayIn.Dialog<LayerSeasonEventProgress>(s, from, "SeasonEvent_Progress", from.Opener.Model);

    protected override void Show(object? about)
    {
        _clearStill?.Setup(Model);
        var won = Model.DeckInfoRecords.Where(card => card.Count > 0).OrderBy(card => card.Index).GroupBy(card => card.UnitId)
            .Select(same => new WonCardRecord(same.Key, same.Count(), Model.GetIllustKit())).ToArray();
        _deckScrollView?.SetRecords(won);
        GameHelper.SetActive(_noCardLabel, won.Length == 0);
        var prizes = GameData.SeasonEventPrizeTable?.Records.Where(prize => prize.PrizeGroupId == Model.BossRecord?.PrizeGroupId) ?? [];
        _prizeScrollView?.SetRecords(prizes.Select(prize => new UIBossPrizeRecord(prize, Model.GetItemKit())));
        _whoLabel?.Text = GameData.GetLocalizedText(
            Model.ClearBossEvent ? "SEASON_EVENT_UNVEILED" : "SEASON_EVENT_WHO", GameData.CharacterIdToCharacterName(Model.CharacterId));
        _prizeLabel?.Text = GameData.GetLocalizedText(Model.ClearBossEvent ? "SEASON_EVENT_PRIZE_GIVEN" : "SEASON_EVENT_PRIZE");
        _countLabel?.Text = GameData.GetLocalizedTextWithFormat("SEASON_EVENT_CARDS_OF", Model.RecipeCard, Model.LimitRecipeCardCount);
        _deckNameLabel?.Text = GameData.SeasonEventIdToDeckName(Model.EventId);
        _gauge?.SetValue(Model.LimitRecipeCardCount > 0 ? (float)Model.RecipeCard / Model.LimitRecipeCardCount : 0);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Interactable && _deckScrollView!.IsSelected && _deckScrollView.GetRecordAt(_deckScrollView.SelectedIndex) is WonCardRecord card)
        {
            SoundManager.PlayCommon("select");
            LayerSeasonEventUnitInformation.Open(s, this, card.UnitId);
            return StateStackResult.Yield;
        }

        return base.StateIdle_(s);
    }

    protected override void Act(StateStack s, LayerSeasonEventProgressButtonId button) => Close(s, "cancel");
}

/// <summary>All copies of one card.</summary>
public sealed class WonCardRecord : CircularRecordMenu
{
    public WonCardRecord(long unitId, int count, IllustKit? kit) => (UnitId, Count, Kit, PrefabKey) = (unitId, count, kit, nameof(WonCardEntity));

    public long UnitId { get; }
    public int Count { get; }
    public IllustKit? Kit { get; }
}

public sealed class WonCardEntity : CircularEntityMenu
{
    [Scene] private MenuCard? _unitItem;
    [Scene] private Label? _countLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not WonCardRecord record) return;
        _unitItem?.Setup(record.UnitId, record.Kit);
        _countLabel?.Text = $"{record.Count:N0}";
    }
}
