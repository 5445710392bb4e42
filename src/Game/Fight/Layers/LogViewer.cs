namespace Client.Scenes.Fight;

/// <summary>The fight's history as a list, newest at the bottom, and what each side has shown of its triggers.</summary>
public sealed class LogViewer : RowViewer<LogRow, LogEntity>
{
    private const float Width = 580, NearBottom = 5;

    /// <summary>Critical, draw, stand, heal, sentinel.</summary>
    [Scene] public Label[] P1Counts = [], P2Counts = [];
    [Scene] public Label? P1Name, P2Name;

    private ModelFight? _model;
    private UnitContext? _selected;

    protected override float Pitch => 80;

    public override void OnEntitySelected(LogEntity entity) => _selected = entity.Record?.Log.Units.Skip(entity.Tapped).FirstOrDefault(UnitContext.IsValid);

    public void Open(ModelFight model)
    {
        (_model, _selected) = (model, null);
        ClearRecords();
        if (P1Name != null) P1Name.Text = model.Context.P1DisplayName;
        if (P2Name != null) P2Name.Text = model.Context.P2DisplayName;
    }

    /// <summary>The fight goes on while the player reads. A list that is scrolled up stays there.</summary>
    public void Refresh()
    {
        var logs = _model!.LogManager.Records;
        if (logs.Count > Records.Count)
        {
            var (content, window) = (ScrollRect!.Content!, ScrollRect.Transform.Size.Y);
            var follows = Records.Count == 0 || Pitch * Records.Count - window - content.AnchoredPosition.Y < NearBottom;
            for (var i = Records.Count; i < logs.Count; i++)
            {
                var row = new LogRow(logs[i], _model);
                row.SetRect(new(0, Pitch * i, Width, Pitch));
                AppendRecord(row);
            }

            content.Resize(content.Size.X, Pitch * logs.Count);
            if (follows) content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Max(0, Pitch * logs.Count - window) };
        }

        // Cards may also reach an open pile after the line that mentions them.
        Count(_model.Context.P1, P1Counts);
        Count(_model.Context.P2, P2Counts);
        Tick();
    }

    public UnitContext? TakeSelected()
    {
        var selected = _selected;
        _selected = null;
        return selected;
    }

    private static void Count(PlayerContext player, Label[] labels)
    {
        player.CountTriggerAndSentinel();
        foreach (var (i, label) in labels.Index()) label.Text = $"{(i < 4 ? player.GetPublicTriggerCount(i + 1) : player.GetPublicSentinelCount())}";
    }
}

public sealed class LogRow(LogRecord log, ModelFight model) : RowRecord<LogEntity>
{
    public LogRecord Log => log;
    public ModelFight Model => model;
}
