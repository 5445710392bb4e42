using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Matchmaker;

/// <summary>A prepared deck (local), or one of the player's own.</summary>
public sealed class DeckSelectRecord(long id, long groupId, string name, bool isLocal) : RowRecord<DeckSelectEntity>
{
    public long Id => id;
    public long GroupId => groupId;
    public string Name => name;
    public bool IsLocal => isLocal;
}

public sealed class DeckSelectEntity : RowEntity<DeckSelectEntity, DeckSelectRecord>
{
    [Scene] public Label? DeckNameLabel;

    public new long Id => Record?.Id ?? 0;
    /// <summary>Selected to be looked at, not to be played.</summary>
    public bool DetailClicked { get; private set; }

    protected override void Show(DeckSelectRecord record)
    {
        if (DeckNameLabel != null) DeckNameLabel.Text = record.Name;
    }

    [SceneCall]
    private void OnSelected(int detail)
    {
        DetailClicked = detail != 0;
        Select();
    }
}

public sealed class DeckSelectViewer : RowViewer<DeckSelectRecord, DeckSelectEntity>
{
    public DeckSelectRecord? SelectedRecord { get; private set; }
    public bool SelectAsDetail { get; private set; }

    /// <summary>The name filters the prepared decks only; the player's own always follow.</summary>
    public void SetRecordsWithDeckTable(DeckTable? table, string name)
    {
        var prepared = table?.Records.OrderBy(deck => deck.Id)
            .Select(deck => new DeckSelectRecord(deck.Id, deck.GroupId, GameData.GetLocalizedText(deck.NameId), isLocal: true))
            .Where(deck => deck.Name.Contains(name)) ?? [];
        var own = GameData.IsLoggedIn
            ? gv.Instance?.UserDeckList?.Select(deck => new DeckSelectRecord(deck.DeckId, 0, deck.DeckName, isLocal: false)) ?? []
            : [];
        SetRecords(prepared.Concat(own), 600);
        ResetSelection();
    }

    public void ResetSelection() => (SelectedRecord, SelectAsDetail) = (null, false);
    public override void OnEntitySelected(DeckSelectEntity entity) => (SelectedRecord, SelectAsDetail) = (entity.Record, entity.DetailClicked);
}
