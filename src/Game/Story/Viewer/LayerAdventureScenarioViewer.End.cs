using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Client.Scenes.Menus.Story;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Adventure;

/// <summary>Where a story leads: to its fight, to its second half, or back to the menu that it came from.</summary>
public sealed partial class LayerAdventureScenarioViewer
{
    private const string Workshop = "DebugMenu";

    private StateStackResult StateMainStoryEnd_(StateStack s)
    {
        var story = ModelAdventure.MainStoryData!;
        if (s.Began)
        {
            Silence();
            s.Phase = FirstPhase(story, IsCurrentChapterTutorial);
            if (s.Phase == 10)
            {
                FightUtil.DeleteFightDataFiles();
                Forward(story);
            }
        }

        switch (s.Phase)
        {
            case 0:
                Model!.ResultDialog.ResetResult();
                s.Phase = Device.Debug ? 1 : 2;
                if (Device.Debug) MenuStateDelegates.PushStateShowDialog(s, this, Model, "◆デバッグ機能◆", "ファイトをスキップしますか？", DialogFormat.DefaultS, DialogButtonId.Button1, DialogButtonId.None, "ファイト", "スキップ");
                break;
            case 1:
                s.Phase = 2;
                if (Model!.ResultDialogButtonId != DialogButtonId.Button2) break;
                s.Phase = 10;
                var request = new ResultFightRequestApiData();
                request.SetToStoryFight("");
                InBackground(GameData.ApiKeyOfResultFight, stack => SharedStateDelegates.PushStateRequestResultFightApi(stack, request));
                Forward(story);
                break;
            case 2:
                if (!IsCurrentChapterTutorial)
                {
                    var settings = ModelAdventure.CreateMainFightSettingData();
                    ModelFight.SetSettingData(settings);
                    FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
                }

                MenuStateDelegates.PushStateTransition(s, "Fight", Quick, 0, null, null, false, false, TransitionCheck.AssetBundle);
                break;
            case 10: MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, Quick, 0, null, null, true, false, TransitionCheck.AssetBundle); break;
            case 20:
                s.Phase = IsCurrentChapterTutorial && !GameData.HasTutorialStoryFinished ? 30 : 21;
                if (!story.HasStoryFight) InBackground(GameData.ApiKeyOfStartStory, stack => SharedStateDelegates.PushStateRequestStartStoryApi(stack, story.StoryId));
                else if (story.ModelFirstClearReward is { } reward) ModelStory.GetItemRecords.Add(new(GetItemDialog.Story, (gv.ItemType)reward.TypeId, reward.ObjectId, reward.Count));
                break;
            case 21: ToMenu(s, MenuScenes.Story); break;
            case 30: ToMenu(s, MenuScenes.TutorialStory); break;
            case 90:
                s.Phase = 100;
                MenuStateDelegates.PushStateTransition(s, Workshop, null);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>2 and 0 lead into the fight, 10 to the second half, 20 back to the menu, 90 to the workshop.</summary>
    public static int FirstPhase(MainStoryData story, bool isTutorial)
    {
        // The tutorial needs fights that are prepared; from the workshop nobody has done that.
        if (story.GetIsDebugMenu()) return 90;
        if (isTutorial) return story.Progress == 0 ? 2 : 20;
        if (story.IsFightSkip && story.Progress == 0) return 10;
        return story.Progress >= 1 || !story.HasStoryFight ? 20 : 0;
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
        // A story before a fight that was chosen from a list: nobody has set the fight up.
        if (way?.MenuScene == MenuScenes.Adventure && ModelFight.GetSettingData() == null && data is AdventureEventData story) way = story.ToMenu;
        if (way == null) MenuStateDelegates.PushStateTransition(s, Workshop, null);
        else if (way.MenuScene == MenuScenes.Adventure) MenuStateDelegates.PushStateTransition(s, "Fight", Quick, 0, null, null, false, false, TransitionCheck.AssetBundle);
        else PushStateTransition(s, way, TransitionCheck.All);
        return StateStackResult.Yield;
    }

    private static void ToMenu(StateStack s, MenuScenes scene)
    {
        s.Phase = 100;
        MenuStateDelegates.PushStateMenuScenesTransition(s, scene, Quick, 0, null, null, true, true, TransitionCheck.All);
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
