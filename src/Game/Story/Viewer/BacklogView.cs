using Scenario;

namespace Client.Scenes.Adventure;

/// <summary>What has been said so far, the latest at the bottom. It opens with the engine's status, and closes by its button.</summary>
public sealed class BacklogView : Component
{
    [Scene] private ScenarioEngine _engine;
    [Scene] private SceneObject _page, _entryPrefab, _empty;
    [Scene] private ScrollArea _list;

    [SceneCall] public void OnClickedClose() => _engine.Ui = UiStatus.Default;

    protected override void OnFrame()
    {
        var shown = _engine.Ui == UiStatus.Backlog;
        if (shown == _page.Active) return;
        _page.Active = shown;
        if (shown) Fill();
    }

    private void Fill()
    {
        var content = _list.Content!;
        foreach (var old in content.ToArray()) World.DestroyNow(old.Object);
        foreach (var line in _engine.Log.Entries)
        {
            var entry = World.Copy(_entryPrefab, content);
            entry.Active = true;
            (entry.Transform.Find("Name")!.Object.Get<Label>()!.Text, entry.Transform.Find("Text")!.Object.Get<Label>()!.Text) =
                (line.Name, _engine.Spoken(line.Text));
        }

        _empty.Active = !_engine.Log.Entries.Any();
        _list.Position = _list.Position with { Y = 0 };
    }
}
