using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A grade that is still closed: what opens it, its missions, and their rewards.</summary>
public sealed class LayerHomeMissionInfoDialog : LayerMenuDialogBase
{
    [Scene] private CircularViewerMenu? _missionInfoScrollView;
    [Scene] private Image? _difficultyImage;
    [Scene] private Atlas? _difficultyAtlas;

    public static Answer Open(StateStack s, IOpener from, FightersGradeData grade) =>
        WayIn.Dialog<LayerHomeMissionInfoDialog>(s, from, "Home_MissionInfoDialog", grade, from.Opener.Model?.GetItemKit());

    /// <param name="argv">Answer, camera, the grade, pictures of items.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (grade, kit) = ((FightersGradeData)argv![2]!, argv.SafeGetElementAt(3) as ItemKit);
        TitleLabel?.Text = GameData.GetLocalizedText("FIGHTERS_GRADE_LOCKED", GameData.GetDifficulyLabelString(grade.DifficultyId));
        BodyLabel?.Text = grade.UnlockCondition;
        _difficultyImage?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(grade.DifficultyId));
        var asked = GameData.CharacterFightDeckTable?[grade.CharacterFightDeckId]?.MissionId ?? [];
        var missions = asked.Select(id => GameData.MissionTable?[id]).OfType<MissionRecord>();
        _missionInfoScrollView?.SetRecords(missions.Select((mission, i) => new CharacterFightMissionInfoRecord(
            mission, grade.IsAchievement.ElementAtOrDefault(i), kit)));
        SetButton(GameData.GetLocalizedText("DIALOG_BUTTON_OK"));
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _missionInfoScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _missionInfoScrollView?.Tick();
    }
}

/// <summary>One of a grade's stars.</summary>
public sealed class CharacterFightMissionInfoRecord : CircularRecordMenu
{
    public CharacterFightMissionInfoRecord(MissionRecord mission, bool missionCleared, ItemKit? kit) =>
        (Mission, MissionCleared, Kit, PrefabKey) = (mission, missionCleared, kit, nameof(UICharacterFightMissionInfoItem));

    public MissionRecord Mission { get; }
    public bool MissionCleared { get; }
    public ItemKit? Kit { get; }
}

public sealed class UICharacterFightMissionInfoItem : CircularEntityMenu
{
    [Scene] private SceneObject? _star;
    [Scene] private Label? _captionLabel, _countLabel;
    [Scene] private UIItemThumbnail? _item;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not CharacterFightMissionInfoRecord record) return;
        GameHelper.SetActive(_star, record.MissionCleared);
        _captionLabel?.Text = GameData.GetMissionCondition(record.Mission.Id);
        _item?.Setup(record.Mission.ItemId, record.Kit);
        _countLabel?.Text = record.Mission.Count > 1 ? $"{record.Mission.Count:N0}" : "";
    }

    public override void Reset()
    {
        base.Reset();
        _item?.Reset();
    }
}
