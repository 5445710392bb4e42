using Client.Scenes.Fight;

namespace Client.Scenes.DebugMenu;

/// <summary>One saved fight: a binary file and its twin as text, either of which may be missing.</summary>
public sealed class SavedFightRecord(string filePath) : RowRecord<SavedFightEntity>
{
    public string FilePath => filePath;
    public string JsonPath => filePath + GameData.FightJsonDataExt;
    public string FileName => FileHelper.GetFileNameWithoutExtension(filePath);
    public string EntryTime => FileName.Split('_')[0];
}

public sealed class SavedFightEntity : RowEntity<SavedFightEntity, SavedFightRecord>
{
    [Scene] public Button? ButtonSave, ButtonJson;
    [Scene] public Label? Label;

    public int SelectedAction { get; private set; }
    public string FilePath => Record?.FilePath ?? "";

    protected override void Show(SavedFightRecord record)
    {
        if (ButtonSave != null) ButtonSave.Interactable = FightUtil.IsSaveDataFile(record.FilePath);
        if (ButtonJson != null) ButtonJson.Interactable = File.Exists(record.JsonPath);
        if (Label != null) Label.Text = record.FileName;
    }

    [SceneCall]
    private void OnSelected(int action)
    {
        SelectedAction = action;
        Select();
    }
}

public sealed class SavedFightViewer : RowViewer<SavedFightRecord, SavedFightEntity>
{
    public string SelectedSaveData { get; private set; } = "";
    public int SelectedAction { get; private set; }

    public void SetRecords(IEnumerable<string> paths) => SetRecords(paths.Select(path => new SavedFightRecord(path)), 580);

    public override void OnEntitySelected(SavedFightEntity entity)
    {
        if (SelectedSaveData == "") (SelectedSaveData, SelectedAction) = (entity.FilePath, entity.SelectedAction);
    }

    public void ResetSelectedSaveData() => (SelectedSaveData, SelectedAction) = ("", 0);
}
