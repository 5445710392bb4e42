using Client.Scripts;
using Plinth.Media.Middleware;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>From home, from a fight or from a story: the board is laid out anew from what the server tells.</summary>
public sealed partial class LayerSeasonEventTop
{
    private IEnumerator CoLoad(StateStack s)
    {
        var model = Model!;
        model.WonTokens = _arrival?.TokenCount ?? 0;
        model.Tokens = Math.Max(0, model.Tokens - model.WonTokens);
        // A new story is told before the board is seen.
        if (_arrival is not { StoryId: > 0 } && model.NextStory() is > 0 and var story)
        {
            if (GameData.SeasonEventStoryTable?[story] is { SubCondition: 0 }) GameData.SetLastSeasonEventStoryIndex(0);
            EventStories.PushStatePlay(s, model, story, isFirst: true);
            yield return null;
        }

        var (pool, look) = (model.ObjectPool, $"board{model.EventId}");
        var piece = GameData.MyRoomCharacterIdToModel3DAssetBundleName(model.EventRecord?.MyRoomCharalId ?? 0);
        MenuStateDelegates.PushStateBundleLoader<SceneObject>(s, [piece], static _ => "m3d", pool.ContainsPrefab, (name, figure) => pool.AddPrefab(figure, name), pool.Object.GetOrAdd<OpenBundles>().Keep);
        MenuStateDelegates.PushStateBundleLoader<Texture>(s, [model.PictureName(false), model.PictureName(true)], static name => name[(name.LastIndexOf('/') + 1)..], model.TextureMap.ContainsKey, (name, picture) => model.TextureMap.Add(name, picture));
        if (model.IsBossWaiting || model.Owned + 6 > model.AllCards) MenuStateDelegates.PushStateFigureLoader(s, [model.FigureSkin], pool);
        MenuStateDelegates.PushStateAtlasLoader(s, [look]);
        yield return null;
        Stage.Setup(model.Board, GameData.GetSpriteAtlas(look));
        Stage.Piece!.Put(pool.GetPrefab(piece));
        Stage.Piece.Stand(BoardStage.Place(model.Square), BoardStage.Place(model.Board.Next(model.Square, 1)));
        ShowEmptied();
        Stage.PutBoss(model.IsBossWaiting ? pool.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(model.FigureSkin)) : null);
        _hasStoodUp = model.IsBossWaiting && !IsAfterLastCard;
        Stage.StandUp(_hasStoodUp ? 1 : 0);
        _isOnTheWay = _arrival is { StoryId: > 0 } or { TokenCount: > 0 } or { IsSkipStartFever: true };
        if (!_isOnTheWay) Stage.Close();
        Show();
        if (!_hasStoodUp) GameHelper.SetActive(_bossEvent, false);
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
    }

    /// <summary>The story of the last card has just been told.</summary>
    private bool IsAfterLastCard => _arrival is { StoryId: > 0 } && GameData.SeasonEventStoryTable?[_arrival.StoryId] is { ReleaseCondition: 1 } row && row.SubCondition == Model!.AllCards;

    /// <summary>What has happened meanwhile, one after the other.</summary>
    private IEnumerator CoArrive(StateStack s)
    {
        var (model, arrival) = (Model!, _arrival);
        Interactable = false;
        if (!_isOnTheWay) yield return Stage.CoUnfold();
        if (model.FeverState == Fever.Waiting) yield return CoWheel(s);
        if (arrival is { StoryId: > 0 }) yield return CoPrize(s, arrival.StoryId);
        if (model.WonTokens > 0)
        {
            var won = model.WonTokens;
            model.WonTokens = 0;
            Stage.Piece!.Laugh();
            Count(won);
            yield return CoWait(0.8f);
        }

        if (model.IsBossWaiting && !_hasStoodUp) yield return CoStandUp();
        if (arrival is { IsStoryList: true }) yield return CoStories(s);
        else if (!HasSeen(TipsStepId.Prologue)) yield return CoTips(s, TipsStepId.Prologue);
        _isTeaching = !HasSeen(TipsStepId.FirstNormalDice);
        if (_isTeaching) _firstRoll?.Set();
        Interactable = true;
    }

    private IEnumerator CoPrize(StateStack s, long storyId)
    {
        if (GameData.SeasonEventStoryTable?[storyId] is not { } story) yield break;
        if (story.ReleaseCondition == 3) yield return CoUnveil();
        if (story.Count == 0) yield break;
        Play("get_present_myroom");
        MenuStateDelegates.PushStateShowItemDialog(
            s, this, Model!, [new(new ModelItem(story.ItemId, story.Count))], GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_TITLE"), GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_BODY"),
            DialogButtonId.Button1, DialogButtonId.None, false, GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_OK"));
        yield return null;
    }

    private bool HasSeen(TipsStepId step) => (Math.Max(0, GameData.GetSeasonEventTipsStepFlag()) & 1 << (int)step) != 0;

    private static void Remember(TipsStepId step) => GameData.SetSeasonEventTipsStepFlag(Math.Max(0, GameData.GetSeasonEventTipsStepFlag()) | 1 << (int)step);

    /// <summary>Each once in a player's life on this device.</summary>
    private IEnumerator CoTips(StateStack s, TipsStepId step)
    {
        Remember(step);
        Open(s, "SeasonEvent_Tips", step);
        yield return null;
    }

    private static IEnumerator CoWait(float seconds)
    {
        for (var time = 0f; time < seconds; time += Clock.Delta) yield return null;
    }
}
