using Plinth.AssetBundles;

namespace Client.Scenes.Fight;

/// <summary>What the menu shows on top depends on the fight: who fights, what a story asks for, or what is being learnt.</summary>
public sealed partial class LayerMenu
{
    [Scene] public LayerMenuContext LayerContext = new();

    private Transform? VsRoot => LayerContext.Vs.Root;
    private Transform? MissionRoot => LayerContext.Mission.Root;
    private Transform? ExtraRoot => LayerContext.Extra.Root;

    private readonly FighterFigures _figures = new();
    private Atlas? _honours;

    private void FillPanels()
    {
        var type = Context!.FightType;
        var panel = type switch
        {
            FightType.Story or FightType.Character => MissionRoot,
            FightType.Tutorial or FightType.Training or FightType.Challenge => ExtraRoot,
            _ => VsRoot,
        };
        foreach (var other in new[] { VsRoot, MissionRoot, ExtraRoot }) GameHelper.SetActive(other, other == panel);
        if (panel == VsRoot) ShowFighters();
        else if (panel == MissionRoot) ShowMissions(type);
        else ShowLesson(type);
    }

    private void ShowFighters()
    {
        _figures.Show(Model!, [.. LayerContext.Vs.Players.Select(shown => shown.FighterBase).OfType<Transform>()]);
        string[] names = [Context!.P1DisplayName, Context.P2DisplayName];
        foreach (var (shown, name, player) in LayerContext.Vs.Players.Zip(names, Context.Players))
        {
            shown.FighterName?.Text = name;
            shown.HonourImage?.Sprite = _honours?.Get(GameData.HonourSpriteName(player.Settings?.HonourId ?? 0));
            GameHelper.SetActive(shown.HonourImage, shown.HonourImage?.Sprite != null);
        }
    }

    private IEnumerator CoLoadHonours()
    {
        if (_honours == null) yield return AssetBundleManager.CoTake<Atlas>("atlases/honours", "honours", atlas => _honours = atlas);
    }

    private void ShowMissions(FightType type)
    {
        LayerContext.Mission.Caption?.Text = type == FightType.Story
            ? GameData.GetEpisodeCaption(Context!.Settings?.StoryId ?? 0)
            : GameData.GetFixedText("キャラクターファイト");
        foreach (var (i, item) in LayerContext.Mission.Items.Index()) item.Setup(Context!, Context!.Missions.SafeGetElementAt(i));
    }

    private void ShowLesson(FightType type)
    {
        var id = Context!.Settings?.ExtraId ?? 0;
        var (caption, description) = type switch
        {
            FightType.Challenge => (GameData.GetChallengeCaption(id), GameData.GetChallengeDescription(id)),
            FightType.Training => (GameData.GetTrainingCaption(id), GameData.GetTrainingDescription(id)),
            _ => (TextOfLesson("TITLE"), TextOfLesson("SUBTITLE")),
        };
        LayerContext.Extra.Caption?.Text = caption;
        LayerContext.Extra.Description?.Text = description;

        string TextOfLesson(string part) => GameData.GetLocalizedText($"TUTORIAL{SceneFight.ToFightStep(Context.Settings?.FightId ?? 0)}_{part}");
    }
}
