using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Fights on the board: with opponents who wait on squares, and with the boss behind the cards.</summary>
public sealed partial class LayerSeasonEventTop
{
    private const float SignHigh = 4.7f;

    [Scene] private Transform? _normalFightIcon;
    [Scene] private SceneObject? _bossEvent, _bossTalk;
    [Scene] private Label? _bossTalkLabel;
    [Scene] private CharaFightCutIn? _charaFightCutIn;

    /// <summary>The boss is already in the ring.</summary>
    public bool DisableBossCutIn { get; private set; }

    /// <summary>Shows the opponent who waits there before it asks whether to fight.</summary>
    private IEnumerator StateFight_(StateStack s)
    {
        var (model, who) = (Model!, GameData.SeasonEventFightTable?[Model!.SelectedFightId]?.CharacterId ?? 0);
        ActiveFightIcon();
        var skin = GameData.CharacterIdToFightSkinId(who);
        MenuStateDelegates.PushStateFigureLoader(s, [skin], model.ObjectPool);
        yield return null;
        if (_charaFightCutIn != null)
        {
            PlaySound_(SeasonEventDefines.CuecCutInCharFightName);
            _charaFightCutIn.Play(who, skin, model.ObjectPool);
            while (_charaFightCutIn.IsPlayingCutInAnimation) yield return null;
            _charaFightCutIn.Stop();
        }

        yield return StateDeckSelect_(s);
    }

    /// <summary>For a player who declines, the sign above the square leads here again.</summary>
    private IEnumerator StateDeckSelect_(StateStack s)
    {
        var model = Model!;
        if (GameData.SeasonEventFightTable?[model.SelectedFightId] is not { } fight) yield break;
        var answer = LayerSeasonEventFightDialog.Open(s, this, fight);
        yield return null;
        if (answer.Button != DialogButtonId.Button1) yield break;
        MenuStateDelegates.PushStateFight(s, this, new(fight, Here.MapGroupId, new(model.EventId, model.MTransitionData)));
        yield return null;
    }

    /// <summary>A fight was won: its tokens are paid on the square where it was.</summary>
    private IEnumerator StateWinFight_()
    {
        var won = Model!.GetTokenCount;
        Model.GetTokenCount = 0;
        Stage.PlayerModel.SetLaughMotion();
        Stage.PlayerModel.PlaySquareStopVoice(Here, isShowRoulette: false);
        UpdateTokenCountByChecker_(won, Handle is { IsFinalGame: false, BossTokenCount: 0 } ? Here.Rate : 1);
        yield return SharedCoroutines.WaitForSeconds(0.8f);
    }

    /// <summary>The last card is won, and the boss leaves the picture for the ring.</summary>
    private IEnumerator StateBossFightCutIn_(StateStack s)
    {
        var model = Model!;
        DisableBossCutIn = true;
        MenuStateDelegates.PushStateFigureLoader(s, [model.FigureSkin], model.ObjectPool);
        yield return null;
        PlaySound_(SeasonEventDefines.CueCutInBossFightName);
        Stage.PutBoss(model.ObjectPool.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(model.FigureSkin)));
        yield return Stage.CoStandUp();
        ActiveBossButton(true);
    }

    /// <summary>The player fights the boss with the deck won on the board.</summary>
    private IEnumerator StateBossEvent_(StateStack s)
    {
        var model = Model!;
        if (!model.IsBossWaiting || model.BossRecord is not { } boss) yield break;
        var answer = LayerSeasonEventFightDialog.Open(s, this, boss);
        yield return null;
        if (answer.Button != DialogButtonId.Button1) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, FightType.SeasonFinalGame, model.EventId, boss.DeckId));
        var error = (ErrorCode)s.Error;
        if (error == ErrorCode.Already_Finished_Season_Event) EventDoor.PushStateLeave(s, model);
        if (error != 0 || GameData.Answer<StartFightResponse>() is not { } started) yield break;
        InitializeBossFight_(started.SessionId ?? "", boss);
        if (model.BossStory is { } story) EventStories.PushStatePlay(s, model, story.StoryId, isFirst: true);
        else MenuStateDelegates.PushStateTransition(s, "Fight", new(new SeasonEventParcel(model.EventId, model.MTransitionData)));
        yield return null;
    }

    private void InitializeBossFight_(string fightSessionId, DataModel.Tables.SeasonEventBossRecord bossData)
    {
        var model = Model!;
        var fight = new ComputerFight(FightType.SeasonFinalGame, model.EventId, bossData.CharacterId, bossData.DeckId)
        {
            Prepare = settings =>
            {
                (settings.SeasonEventId, settings.P2!.UserId, settings.AutoMode) = (model.EventId, bossData.Id, 0);
                settings.SetRule(0, 0);
            },
        };
        GameData.SetAutoMode(0);
        fight.Store(player => player.Setup(model.EventRecord!), fightSessionId);
    }

    private void ActiveFightIcon()
    {
        GameHelper.SetActive(_normalFightIcon, Model!.SelectedFightId != 0);
        _normalFightIcon?.AnchoredPosition = new(Stage.At(BoardStage.Place(Model.BoardMovePointIndex) + new Vector3(0, SignHigh, 0)), 0);
    }

    private void ActiveBossButton(bool active)
    {
        GameHelper.SetActive(_bossEvent, active && Model!.IsBossWaiting);
        GameHelper.SetActive(_bossTalk, active && Model!.IsBossWaiting);
        _bossTalkLabel?.Text = GameData.GetLocalizedText($"EVENT_SAYS_{Model!.EventId}");
    }
}
