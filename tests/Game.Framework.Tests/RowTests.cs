using Client.Scenes.DebugMenu;

namespace Sixfold.Game.Framework.Tests;

/// <summary>Long lists, tested with the list of saved fights.</summary>
public sealed class RowTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    private static SavedFightViewer List(int rows)
    {
        var o = new SceneObject("list");
        o.Transform.Resize(600, 400);
        var content = new SceneObject("content", o.Transform);
        (content.Transform.AnchorMin, content.Transform.AnchorMax, content.Transform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        var template = SceneObject.Template(nameof(SavedFightEntity));
        template.Add<SavedFightEntity>();
        var viewer = o.Add<SavedFightViewer>();
        (viewer.ScrollRect, viewer.ObjectPool) = (o.Add<ScrollArea>(), o.Add<ObjectPool>());
        viewer.ScrollRect.Content = content.Transform;
        viewer.ObjectPool.AddPrefab(template);
        viewer.SetRecords(Enumerable.Range(0, rows).Select(i => $"/save/{i}.sav"));
        viewer.Tick();
        return viewer;
    }

    private static string Shown(SavedFightViewer viewer) => string.Join(' ', viewer.Records.Where(r => r.Entity != null).Select(r => r.FileName));

    [Fact]
    public void Only_visible_rows_are_objects_and_they_are_used_again()
    {
        var viewer = List(10);
        Assert.Equal("0 1 2 3 4", Shown(viewer));
        var first = viewer.Records[0].Entity;
        viewer.ScrollRect!.Content!.AnchoredPosition = new(0, 250, 0);
        viewer.Tick();
        Assert.Equal((2, 7, "2 3 4 5 6 7"), (viewer.HeadIndex, viewer.TailIndex, Shown(viewer)));
        Assert.Contains(first, viewer.Records.Select(r => r.Entity));
        viewer.RemoveRecord(viewer.Records[3]);
        viewer.Tick();
        Assert.Equal("2 4 5 6 7 8", Shown(viewer));
        viewer.ClearRecords();
        viewer.Tick();
        Assert.Equal(-1, viewer.TailIndex);
    }

    [Fact]
    public void A_fight_is_listed_once_even_when_only_its_text_is_left()
    {
        Assert.Empty(LayerSavedFightList.Find(Path.Combine(_folder, "none")));
        foreach (var name in new[] { "a.sav", "a.sav.json", "b.sav.json", "c.json", "d.txt" }) File.WriteAllText(Path.Combine(_folder, name), "");
        Assert.Equal(["a", "b"], LayerSavedFightList.Find(_folder).Select(FileHelper.GetFileNameWithoutExtension));
    }

    [Theory]
    [InlineData("", 3)]
    [InlineData("2012 03", 1)]
    [InlineData("2012", 2)]
    [InlineData(" 2012", 2)]
    [InlineData("2012 ", 0)]
    public void Every_word_counts(string text, int found) =>
        Assert.Equal(found, LayerSavedFightList.Filter(["/s/201203.sav", "/s/201204.sav", "/s/x.sav"], text).Length);
}
