namespace Client.Scenes.Matchmaker;

/// <summary>A list of all decks. The choice is read after the screen has closed.</summary>
public sealed class LayerDeckSelect : LayerMatchmaker
{
    [Scene] public DeckSelectViewer? Viewer;

    public string SearchName { get; private set; } = "";
    public DeckSelectRecord? SelectedRecord { get; private set; }

    protected override StateStackDelegate First => SqStateInit;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Viewer?.Tick();
        Viewer?.ResetSelection();
    }

    [SceneCall]
    private void OnEndEdit(string name)
    {
        SearchName = name;
        Fill();
    }

    private void Fill() => Viewer?.SetRecordsWithDeckTable(GameData.DeckTable, SearchName);

    private StateStackResult SqStateInit(StateStack s)
    {
        (ExitCode, SelectedRecord) = (0, null);
        Fill();
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Clicked.Id == MatchmakerButtonId.Exit) s.Push(SqStateExit);
        else if (Clicked.Id == MatchmakerButtonId.Back)
        {
            SelectedRecord = null;
            Leave();
        }
        else if (Clicked.Id == MatchmakerButtonId.None && Viewer?.SelectedRecord is { } record)
        {
            SelectedRecord = record;
            if (Viewer.SelectAsDetail) LayerDeckDetail.Open(s, this, record);
            else Leave();
        }

        return StateStackResult.Yield;
    }
}
