using Plinth.AssetBundles;

namespace Client.Scenes.Fight;

/// <summary>What the menu shows on top depends on the fight: who fights, what a story asks for, or what is being learnt.</summary>
public sealed partial class LayerMenu
{
    [Scene] public Transform? VsRoot, MissionRoot, ExtraRoot;
    [Scene] public Label? MissionCaption, ExtraCaption, ExtraDescription;
    [Scene] public UIMenuMission[] MissionItems = [];
    /// <summary>By player: the places of the figures, their names and titles.</summary>
    [Scene] public Transform[] FighterBases = [];
    [Scene] public Label[] FighterNames = [];
    [Scene] public Image[] HonourImages = [];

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
        _figures.Show(Model!, FighterBases);
        string[] names = [Context!.P1DisplayName, Context.P2DisplayName];
        foreach (var (label, name) in FighterNames.Zip(names)) label.Text = name;
        foreach (var (image, player) in HonourImages.Zip(Context.Players))
        {
            image.Sprite = _honours?.Get(GameData.HonourSpriteName(player.Settings?.HonourId ?? 0));
            GameHelper.SetActive(image, image.Sprite != null);
        }
    }

    private IEnumerator CoLoadHonours()
    {
        if (_honours == null) yield return AssetBundleManager.CoTake<Atlas>("atlases/honours", "honours", atlas => _honours = atlas);
    }

    private void ShowMissions(FightType type)
    {
        if (MissionCaption != null) MissionCaption.Text = type == FightType.Story ? GameData.GetEpisodeCaption(Context!.Settings?.StoryId ?? 0) : "キャラクターファイト";
        foreach (var (i, item) in MissionItems.Index()) item.Setup(Context!, Context!.Missions.SafeGetElementAt(i));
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
        if (ExtraCaption != null) ExtraCaption.Text = caption;
        if (ExtraDescription != null) ExtraDescription.Text = description;

        string TextOfLesson(string part) => GameData.GetLocalizedText($"TUTORIAL{SceneFight.ToFightStep(Context.Settings?.FightId ?? 0)}_{part}");
    }
}
