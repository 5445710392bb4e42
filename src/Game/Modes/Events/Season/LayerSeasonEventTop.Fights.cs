using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Whoever waits on a square, and him who has stood behind the cards.</summary>
public sealed partial class LayerSeasonEventTop
{
    [Scene] private Transform? _cutIn;
    [Scene] private Label? _cutInLabel, _cutInNameLabel;

    /// <summary>A strip of paper is drawn across the board.</summary>
    private IEnumerator CoCutIn(string cue, string text, string name)
    {
        Play(cue);
        _cutInLabel?.Text = GameData.GetLocalizedText(text);
        _cutInNameLabel?.Text = name;
        GameHelper.SetActive(_cutIn, true);
        Tween.Run(this, 0, 1, 0.3f, Ease.OutCubic, way => _cutIn?.AnchoredPosition = new(700 * (way - 1), _cutIn.AnchoredPosition.Y, 0));
        yield return CoWait(1.1f);
        Tween.Run(this, 0, 1, 0.2f, Ease.InCubic, way => _cutIn?.AnchoredPosition = new(700 * way, _cutIn.AnchoredPosition.Y, 0));
        yield return CoWait(0.2f);
        GameHelper.SetActive(_cutIn, false);
    }

    /// <summary>Whoever says no finds the sign above the square.</summary>
    private IEnumerator CoFight(StateStack s)
    {
        var model = Model!;
        if (GameData.SeasonEventFightTable?[model.Fight] is not { } fight) yield break;
        Open(s, "SeasonEvent_FightDialog", fight);
        yield return null;
        if (model.ResultDialogButtonId != DialogButtonId.Button1) yield break;
        var square = GameData.SeasonEventMapGroupTable?.Records.Find(row => row.SeasonEventId == model.EventId && row.SquareId == model.Square);
        MenuStateDelegates.PushStateFadeOut(s, this, Fade, false);
        yield return null;
        MenuStateDelegates.PushStateFadeIn(s, Fade);
        MenuStateDelegates.PushStateShowDeckList(s, this, model, new(fight, square?.Id ?? 0, new SeasonEventParcel(model.EventId, model.Way)));
        yield return null;
    }

    /// <summary>The last card is gone. So is he: out of the picture, into the ring.</summary>
    private IEnumerator CoStandUp()
    {
        var model = Model!;
        _hasStoodUp = true;
        Play("cutin_bossfight");
        Stage.PutBoss(model.ObjectPool.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(model.FigureSkin)));
        yield return Stage.CoStandUp();
        ShowBoss();
    }

    /// <summary>One fights him with the deck that the board has given.</summary>
    private IEnumerator CoBossFight(StateStack s)
    {
        var model = Model!;
        if (!model.IsBossWaiting || model.BossRecord is not { } boss || model.EventRecord is not { } held) yield break;
        Open(s, "SeasonEvent_FightDialog", boss);
        yield return null;
        if (model.ResultDialogButtonId != DialogButtonId.Button1) yield break;
        SharedStateDelegates.PushStateRequestStartFightApi(s, FightType.SeasonFinalGame, model.EventId, boss.DeckId, false, 1, 0, 0, 0);
        yield return null;
        var (reply, error) = (s.Reply, (ErrorCode)s.Error);
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (error == ErrorCode.Already_Finished_Season_Event) EventDoor.PushStateLeave(s, model);
        if (reply != 0 || error != 0 || GameData.Answer<StartFightResponse>() is not { } started) yield break;
        var fight = new ComputerFight(FightType.SeasonFinalGame, model.EventId, boss.CharacterId, boss.DeckId)
        {
            Prepare = settings =>
            {
                (settings.SeasonEventId, settings.P2!.UserId, settings.AutoMode) = (model.EventId, boss.Id, 0);
                settings.SetRule(0, 0);
            },
        };
        GameData.SetAutoMode(0);
        fight.Store(player => player.Setup(held), started.SessionId ?? "");
        if (model.StoryBeforeBoss is > 0 and var story) EventStories.PushStatePlay(s, model, story, isFirst: true);
        else MenuStateDelegates.PushStateTransition(s, "Fight", new(new SeasonEventParcel(model.EventId, model.Way)));
        yield return null;
    }

    /// <summary>He is beaten: the light falls on him.</summary>
    private IEnumerator CoUnveil()
    {
        var model = Model!;
        _wonPicture?.Setup(model);
        _wonPicture?.Unveil(model, isSeen: false);
        _wonLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_UNVEILED", GameData.CharacterIdToCharacterName(model.CharacterId));
        GameHelper.SetActive(_wonCard, false);
        GameHelper.SetActive(_won, true);
        yield return CoWait(0.7f);
        Play("event_clear");
        _wonPicture?.Unveil(model, isSeen: true);
        yield return CoWait(1.8f);
        GameHelper.SetActive(_won, false);
    }
}
