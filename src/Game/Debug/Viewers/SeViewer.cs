namespace Client.Scenes.DebugMenu;

public sealed class SeRecord(string sheetName, string cueName) : RowRecord<SeEntity>
{
    public string SheetName => sheetName;
    public string CueName => cueName;
}

public sealed class SeEntity : RowEntity<SeEntity, SeRecord>
{
    [Scene] public Label? CueNameLabel;

    public string CueName => Record?.CueName ?? "";

    protected override void Show(SeRecord record) => CueNameLabel?.Text = record.CueName;

    [SceneCall] private void OnSelected() => Select();
}

/// <summary>The cues of one sheet.</summary>
public sealed class SeViewer : RowViewer<SeRecord, SeEntity>
{
    public string SelectedCueName { get; private set; } = "";

    public void SetRecords(string sheetName, IEnumerable<string> cueNames) => SetRecords(cueNames.Select(name => new SeRecord(sheetName, name)), 580);
    public void ResetSelectedCueName() => SelectedCueName = "";

    public override void OnEntitySelected(SeEntity entity)
    {
        if (SelectedCueName == "") SelectedCueName = entity.CueName;
    }
}
