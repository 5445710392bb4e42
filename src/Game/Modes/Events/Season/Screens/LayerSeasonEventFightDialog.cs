using Client.DataModel.Tables;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Shows the opponent, the difficulty and the prize.</summary>
public sealed class LayerSeasonEventFightDialog : LayerSeasonEventDialog<LayerSeasonEventFightDialog.LayerButtonId>
{
    public enum LayerButtonId { None, OK, Cancel }

    private const float Beside = 140;

    [Scene] private FighterStage? _stage;
    [Scene] private Label? _nameLabel, _ruleLabel, _prizeLabel;
    [Scene] private Image? _prizeImage, _difficultyImage;
    [Scene] private Atlas? _difficultyAtlas;
    /// <summary>The second one explains what else a win is good for.</summary>
    [Scene] private SceneObject? _prize, _feverInfoContent;

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
    }

    public static Answer Open(StateStack s, IOpener from, SeasonEventFightRecord fight) =>
        WayIn.Dialog<LayerSeasonEventFightDialog>(s, from, "SeasonEvent_FightDialog", from.Opener.Model, fight);
    public static Answer Open(StateStack s, IOpener from, SeasonEventBossRecord boss) =>
        WayIn.Dialog<LayerSeasonEventFightDialog>(s, from, "SeasonEvent_FightDialog", from.Opener.Model, boss);

    /// <param name="about">A row of the board's fights, or the boss's.</param>
    protected override void Show(object? about)
    {
        var (who, prizes, level, isBoss) = about switch
        {
            SeasonEventBossRecord boss => (boss.CharacterId, boss.PrizeGroupId, (int)boss.FightLevel, true),
            SeasonEventFightRecord fight => (fight.CharacterId, fight.PrizeGroupId, (int)fight.FightLevel, false),
            _ => default,
        };
        _nameLabel?.Text = GameData.CharacterIdToCharacterName(who);
        var rule = GameData.GetLocalizedText($"SEASON_EVENT_FIGHT_DIFFICULTY_{level:D2}");
        if (isBoss) rule += "\n" + GameData.GetLocalizedText("SEASON_EVENT_FIGHT_DECK_RULE", GameData.SeasonEventIdToDeckName(Model.EventId));
        _ruleLabel?.Text = rule;
        GameHelper.SetActive(_feverInfoContent, !isBoss);
        _prize?.Transform.AnchoredPosition = _prize.Transform.AnchoredPosition with { X = isBoss ? 0 : -Beside };
        _difficultyImage?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(Math.Clamp(level, 1, 4)));
        var prize = GameData.SeasonEventPrizeTable?.Records.Find(row => row.PrizeGroupId == prizes && prizes != 0);
        GameHelper.SetActive(_prize, prize != null);
        if (prize != null)
        {
            _prizeImage?.Sprite = GameData.ItemIdToSprite(prize.ItemId, true);
            _prizeLabel?.Text = $"{prize.Count * (isBoss ? 1 : Model.FeverTimeRate):N0}";
        }

        Fsm.Push(CoStand(GameData.CharacterIdToFightSkinId(who)));
    }

    private IEnumerator CoStand(long skin)
    {
        MenuStateDelegates.PushStateFigureLoader(Fsm, [skin], Model.ObjectPool);
        yield return null;
        _stage?.Show(Model.ObjectPool, skin, "smile");
    }

    protected override void Act(StateStack s, LayerButtonId button)
    {
        if (button == LayerButtonId.OK)
        {
            // The dialog opens by itself where the player has just tapped the die: a tap counts only once the dialog can be seen.
            if (IsSeen) Close(s, "select", DialogButtonId.Button1);
        }
        else Close(s, "cancel", DialogButtonId.Button2);
    }
}
