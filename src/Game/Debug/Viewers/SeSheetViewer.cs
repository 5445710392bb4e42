namespace Client.Scenes.DebugMenu;

public sealed class SeSheetRecord(string sheetName) : RowRecord<SeSheetEntity>
{
    public string SheetName => sheetName;
}

public sealed class SeSheetEntity : RowEntity<SeSheetEntity, SeSheetRecord>
{
    [Scene] public Label? SheetNameLabel;

    public string SheetName => Record?.SheetName ?? "";

    protected override void Show(SeSheetRecord record) => SheetNameLabel?.Text = record.SheetName;

    [SceneCall] private void OnSelected() => Select();
}

/// <summary>The cue sheets.</summary>
public sealed class SeSheetViewer : RowViewer<SeSheetRecord, SeSheetEntity>
{
    public string SelectedSheetName { get; private set; } = "";

    public void SetRecords(IEnumerable<string> sheetNames) => SetRecords(sheetNames.Select(name => new SeSheetRecord(name)), 580);
    public void ResetSelectedSheetName() => SelectedSheetName = "";

    public override void OnEntitySelected(SeSheetEntity entity)
    {
        if (SelectedSheetName == "") SelectedSheetName = entity.SheetName;
    }
}
