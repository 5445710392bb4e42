using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>From the story's name to its first line. Missing or damaged files are reported; the player can go on.</summary>
public sealed partial class LayerAdventureScenarioViewer
{
    /// <summary>Takes the story's chapter out of a set, with only the episode's book and the chapter's settings.</summary>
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

    private IEnumerator StateScenarioLoader_(StateStack s)
    {
        SystemUI.SetLoadingEnabled(true);
        var bundle = ScenarioAssetBundleName;
        var bundles = SharedStateDelegates.PushStateAssetLoader(s, [bundle]);
        yield return null;
        if (bundles[bundle]?.LoadOneAsset<DataAsset>(ScenarioAssetName)?.Data is ScenarioSet set)
            AdvEngineStarter.Scenarios = CorrectionAdvImportScenarios(set);
        else
        {
            Log.Error($"There is no story '{ScenarioAssetName}' in '{bundle}'");
            AdvEngineStarter.Scenarios = new();
        }

        bundles.ReleaseAll();
    }

    private IEnumerator StateInit_(StateStack s)
    {
        var loading = Model!.UILoading;
        GameHelper.SetActive(AdvEngine, true);
        AutoButtonImage?.SetToggle(ModelAdventure.IsAuto);
        var isSkipped = Model.SceneMode is not (AdventureMode.Kizuna or AdventureMode.Elemental);
        GameHelper.SetActive(SkipButton, isSkipped);
        GameHelper.SetActive(_leave, !isSkipped);
        // The first story shows its buttons one after the other.
        GameHelper.SetActive(LogButton, !(IsCurrentChapterTutorial && ModelAdventure.MainStoryData!.Episode == 1));
        _titleLabel?.Text = CurrentData.TitleText;
        while (!AdvEngineStarter.LoadError && (AdvEngine.Booting || AdvEngine.Files.IsLoading)) yield return null;
        if (AdvEngineStarter.LoadError)
        {
            SystemUI.SetLoadingEnabled(false);
            GameHelper.SetActive(AdvEngine, false);
            GameHelper.SetActive(ManagersRoot, false);
            var wanted = 0;
            SystemUI.Ask(s, "ADVENTURE_ASSET_DOWNLOAD_ERROR", answer => wanted = answer);
            yield return null;
            if (wanted == (int)DialogButtonId.Button2) Reload(s);
            else SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.Fatal, 0.5f);
            yield return null;
        }

        if (loading != null) (loading.GaugeSpeed, loading.CurrentValue) = (0.1f, 1);
        while (loading?.IsGaugeMax == false) yield return null;
    }

    /// <summary>Plays the same story in a fresh scene.</summary>
    private void Reload(StateStack s) =>
        MenuStateDelegates.PushStateMenuScenesTransition(
            s, MenuScenes.Adventure, Model!.SceneMode == AdventureMode.MainStory ? null : new(Model.OtherAdventureData!),
            TransitionCheck.AssetBundle, showUnitLoading: false);

    /// <summary>Continues as soon as the first place can be shown.</summary>
    private IEnumerator CoPlayStart()
    {
        AdvEngine.Config.Reset();
        AdvEngine.Config.AutoPage = ModelAdventure.IsAuto;
        AdvEngine.Jump(CurrentData.GetScenarioLabel());
        do yield return null;
        while (AdvEngine.Loading);
        SystemUI.SetLoadingEnabled(false);
    }
}
