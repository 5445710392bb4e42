using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>The scene in which stories are played. It stays dark until the first place folds up.</summary>
public sealed class SceneAdventure : SceneMenuBase
{
    private ModelAdventure Adventure => (ModelAdventure)Model!;

    /// <summary>Without a parcel the story is the main one, which <see cref="ModelAdventure"/> holds.</summary>
    public override void OnReceiveParcel(Parcel? parcel)
    {
        Adventure.OtherAdventureData = parcel?.Open<IAdventureData>();
        Adventure.SceneMode = Adventure.OtherAdventureData?.GetAdventureMode() ?? AdventureMode.MainStory;
    }

    protected override StateStackResult StateInit(StateStack s)
    {
        var loading = Adventure.UILoading;
        s.Pull();
        if (loading == null) return StateStackResult.Yield;
        (loading.CurrentValue, loading.GaugeSpeed) = (0.9f, Chance.Show.Float(0.005f, 0.01f));
        s.Push(loading.CoSetupLoading(Adventure.RootTask));
        return StateStackResult.Yield;
    }

    protected override StateStackResult StateIdle(StateStack s)
    {
        LayerAdventureScenarioViewer.Open(s, this);
        return StateStackResult.Yield;
    }
}
