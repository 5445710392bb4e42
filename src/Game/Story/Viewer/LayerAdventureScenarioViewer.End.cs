using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Client.Scenes.Menus.Story;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Adventure;

/// <summary>Where a half of a main story leads.</summary>
public enum StoryWay { Fight, SecondHalf, Menu, Workshop }

/// <summary>Where a story leads: to its fight, to its second half, or back to the menu that it came from.</summary>
public sealed partial class LayerAdventureScenarioViewer
{
    private const string Workshop = "DebugMenu";

    private IEnumerator StateMainStoryEnd_(StateStack s)
    {
        Silence();
        var story = ModelAdventure.MainStoryData!;
        var way = WayOf(story, IsCurrentChapterTutorial);
        if (way == StoryWay.SecondHalf)
        {
            FightUtil.DeleteFightDataFiles();
            Forward(story);
        }

        if (way == StoryWay.Fight && !IsCurrentChapterTutorial)
        {
            if (Device.Debug) yield return CoOfferVictory(s);
            if (story.Progress > 0) way = StoryWay.SecondHalf;
            else PrepareFight();
        }

        if (way == StoryWay.Menu) TakeReward(story);
        // A player who isn't let into the fight is asked again.
        do
        {
            Leave(s, way);
            yield return null;
        }
        while (way is StoryWay.Fight or StoryWay.SecondHalf);
    }

    public static StoryWay WayOf(MainStoryData story, bool isTutorial)
    {
        // The tutorial needs prepared fights; from the workshop they haven't been prepared.
        if (story.GetIsDebugMenu()) return StoryWay.Workshop;
        if (story.Progress >= 1) return StoryWay.Menu;
        if (isTutorial) return StoryWay.Fight;
        return story.IsFightSkip ? StoryWay.SecondHalf : story.HasStoryFight ? StoryWay.Fight : StoryWay.Menu;
    }

    private void Leave(StateStack s, StoryWay way)
    {
        switch (way)
        {
            case StoryWay.Fight: MenuStateDelegates.PushStateTransition(s, "Fight"); break;
            case StoryWay.SecondHalf:
                MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, null, TransitionCheck.AssetBundle, showUnitLoading: false);
                break;
            case StoryWay.Menu:
                var menu = IsCurrentChapterTutorial && !GameData.HasTutorialStoryFinished ? MenuScenes.TutorialStory : MenuScenes.Story;
                MenuStateDelegates.PushStateMenuScenesTransition(s, menu);
                break;
            case StoryWay.Workshop: MenuStateDelegates.PushStateTransition(s, Workshop); break;
        }
    }

    /// <summary>Lets developers count the fight as won.</summary>
    private IEnumerator CoOfferVictory(StateStack s)
    {
        var answer = LayerMenuDialog.Open(s, this, new()
        {
            Title = GameData.GetFixedText("◆デバッグ機能◆"),
            Body = GameData.GetFixedText("ファイトをスキップしますか？"),
            BackKey = DialogButtonId.Button1,
            Buttons = ["ファイト", GameData.GetFixedText("スキップ")],
        });
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        var request = new ResultFightRequestApiData();
        request.SetToStoryFight("");
        InBackground(GameData.ApiKeyOfResultFight, stack => SharedStateDelegates.PushStateRequestResultFightApi(stack, request));
        Forward(ModelAdventure.MainStoryData!);
    }

    private static void PrepareFight()
    {
        var settings = ModelAdventure.CreateMainFightSettingData();
        settings.P1!.SessionId = gv.Instance?.FightSessionId ?? "";
        ModelFight.SetSettingData(settings);
        FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
    }

    private static void TakeReward(MainStoryData story)
    {
        var group = story.MainStoryDataRecord?.RewordGroupId;
        if (!story.HasStoryFight) InBackground(GameData.ApiKeyOfStartStory, stack => SharedStateDelegates.PushStateRequestStartStoryApi(stack, story.StoryId));
        else if (story.ModelFirstClearReward != null)
            ModelStory.GetItemRecords.AddRange((GameData.MainStoryRewardGroupTable?.Records ?? [])
                .Where(row => row.RewordGroupId == group)
                .Select(row => new GetItemRecord(GetItemDialog.Story, (gv.ItemType)row.Type, row.ItemId, row.Count)));
    }

    private static void Forward(MainStoryData story)
    {
        story.ForwardProgress();
        if (ModelAdventure.HasInterruptedData) ModelAdventure.SetInterruptedData();
    }

    private StateStackResult StateOtherStoryEnd_(StateStack s)
    {
        if (!s.Began) return StateStackResult.Yield;
        Silence();
        var data = CurrentData;
        var way = data.GetIsDebugMenu() ? null : data.GetTransitionData();
        // A story before a fight that was chosen from a list: the fight hasn't been set up.
        if (way?.MenuScene == MenuScenes.Adventure && ModelFight.GetSettingData() == null && data is AdventureEventData story) way = story.ToMenu;
        if (way == null) MenuStateDelegates.PushStateTransition(s, Workshop);
        else if (way.MenuScene == MenuScenes.Adventure) MenuStateDelegates.PushStateTransition(s, "Fight");
        else PushStateTransition(s, way, TransitionCheck.All);
        return StateStackResult.Yield;
    }

    private static void InBackground(string key, Action<StateStack> request)
    {
        var stack = ApiReceiver.TakeStateStack();
        request(stack);
        ApiReceiver.AddRequest(key, stack);
    }

    private static void Silence()
    {
        SoundManager.StopAll();
        VoiceManager.StopAll();
        MusicManager.RequestStop(CueingType.Cliff, 0.25f);
        (SoundManager.MainVolume, VoiceManager.MainVolume) = (SoundManager.AdjustedMasterVolume, VoiceManager.AdjustedMasterVolume);
    }
}
