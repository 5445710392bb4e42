using Client.Scenes.Menus;
using Nexa;
using Plinth.AssetBundles;

namespace Client.Scenes.Adventure;

/// <summary>From the story's name to its first line. What is missing or damaged is told; the player goes on.</summary>
public sealed partial class LayerAdventureScenarioViewer
{
    private const float Quick = 0.05f;

    /// <summary>One chapter of a set, and of that the episode's book and the chapter's own.</summary>
    public ScenarioSet CorrectionAdvImportScenarios(ScenarioSet scenarios)
    {
        if (scenarios.Chapters.Find(c => c.Name == CurrentData.GetChapterName()) is not { } chapter)
        {
            Log.Error($"The set '{ScenarioAssetName}' has no chapter '{CurrentData.GetChapterName()}'");
            return new();
        }

        string[] wanted = [CurrentData.GetEpisodeBookFileName(), CurrentData.GetSettingBookFileName()];
        return new() { Chapters = [chapter with { Books = [.. chapter.Books.Where(book => wanted.Contains(book.Name))] }] };
    }

    private StateStackResult StateScenarioLoader_(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            SystemUI.SetLoadingEnabled(true);
            AdvEngineStarter.RelativePath = "scenario";
            s.Label = ScenarioAssetBundleName;
            var own = s.Top;
            own.Extra = SharedStateDelegates.PushStateAssetLoader(s, [ScenarioAssetBundleName]);
            return StateStackResult.Yield;
        }

        var bundles = (AssetBundleMap)s.Extra!;
        if (bundles[s.Label]?.LoadOneAsset<DataAsset>(ScenarioAssetName)?.Data is ScenarioSet set) AdvEngineStarter.Scenarios = CorrectionAdvImportScenarios(set);
        else
        {
            Log.Error($"There is no story '{ScenarioAssetName}' in '{s.Label}'");
            AdvEngineStarter.Scenarios = new();
        }

        bundles.ReleaseAll();
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateInit_(StateStack s)
    {
        var loading = Model!.UILoading;
        switch (s.Phase)
        {
            case 0:
                s.Phase = 1;
                GameHelper.SetActive(AdvEngine, true);
                AutoButtonImage?.SetToggle(ModelAdventure.IsAuto);
                GameHelper.SetActive(SkipButton, Model.SceneMode is not (AdventureMode.Kizuna or AdventureMode.Elemental));
                // The first story shows its buttons one after the other.
                GameHelper.SetActive(LogButton, !(IsCurrentChapterTutorial && ModelAdventure.MainStoryData!.Episode == 1));
                _titleLabel?.Text = Model.SceneMode == AdventureMode.MainStory ? ModelAdventure.MainStoryData!.TitleText : "";
                break;
            case 1 when AdvEngineStarter.LoadError: s.Phase = 60; break;
            case 1 when !AdvEngine.Booting && !AdvEngine.Files.IsLoading:
                s.Phase = 2;
                if (loading != null) (loading.GaugeSpeed, loading.CurrentValue) = (0.1f, 1);
                break;
            case 2 when loading?.IsGaugeMax != false: s.Pull(); break;
            case 60:
                s.Phase = 61;
                SystemUI.SetLoadingEnabled(false);
                GameHelper.SetActive(AdvEngine, false);
                GameHelper.SetActive(ManagersRoot, false);
                var own = s.Top;
                SystemUI.Ask(s, "ADVENTURE_ASSET_DOWNLOAD_ERROR", answer => own.Index = answer);
                break;
            case 61:
                if (s.Index == (int)DialogButtonId.Button2) Reload(s);
                else SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.Fatal, 0.5f);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The same story in a fresh scene.</summary>
    private void Reload(StateStack s) => MenuStateDelegates.PushStateMenuScenesTransition(
        s, MenuScenes.Adventure, Quick, 0, null, Model!.SceneMode == AdventureMode.MainStory ? null : new(Model.OtherAdventureData!), true, false, TransitionCheck.AssetBundle);

    /// <summary>Goes on when the first place can be shown.</summary>
    private StateStackResult StatePlayStartAdventure_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            AdvEngine.Config.Reset();
            AdvEngine.Config.AutoPage = ModelAdventure.IsAuto;
            AdvEngine.Jump(CurrentData.GetScenarioLabel());
            return StateStackResult.Yield;
        }

        if (AdvEngine.Loading) return StateStackResult.Yield;
        SystemUI.SetLoadingEnabled(false);
        s.Pull();
        return StateStackResult.Yield;
    }
}
