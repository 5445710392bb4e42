using Plinth.Devices;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Menus.Tests;

/// <summary>
/// A list in the middle of the screen, 400 pixels each way, and what a screen does with it: read its event, act, tick.
/// Rows are written by their length: "100*10 50".
/// </summary>
internal sealed class Shelf : Component
{
    private readonly Dictionary<int, Gesture> _gestures = [];
    private readonly StateStack _stack = new();
    private readonly List<string> _told = [];

    public CircularViewerBase View = null!;
    public ScrollArea? Area;
    public ScrollPagingRect? Paging;

    /// <summary>The list's events since the last call, and its current page.</summary>
    public string Told()
    {
        var told = string.Join(' ', _told);
        _told.Clear();
        return told;
    }

    public float Position
    {
        get => View.IsVertical ? View.Content.AnchoredPosition.Y : View.Content.AnchoredPosition.X;
        set => View.Content.AnchoredPosition = View.IsVertical ? new(0, value, 0) : new(value, 0, 0);
    }

    public string Shown => string.Join(' ', View.Records.Select((r, i) => (r, i)).Where(x => x.r.Entity != null).Select(x => x.i));

    /// <summary>A list moved by the engine's scroll area.</summary>
    public static Shelf Of<T>(string rows, bool vertical = true, int columns = 1) where T : CircularViewerScroll, new()
    {
        var shelf = Make(out var content);
        var area = shelf.Area = shelf.Object.Add<ScrollArea>();
        (area.Content, area.Vertical, area.Horizontal) = (content, vertical, !vertical);
        var view = new SceneObject("list", shelf.Transform).Add<T>();
        view.ScrollRect = area;
        if (view is CircularViewerColumns grid) grid.Column = columns;
        shelf.Fill(view, rows);
        return shelf;
    }

    /// <summary>A list moved by pages, one per row.</summary>
    public static Shelf Of<TView, TScroll>(string rows, ScrollPagingMode mode = ScrollPagingMode.ScrollPaging, bool vertical = true)
        where TView : CircularViewerPaged<TScroll>, new() where TScroll : ScrollPagingRect, new()
    {
        Managers.Stand();
        var shelf = Make(out var content);
        var paging = shelf.Object.Add<TScroll>();
        (paging.Content, paging.Viewport, paging.Mode, paging.Vertical) = (content, shelf.Transform, mode, vertical);
        paging.EntitySize = new(int.Parse(rows.Split('*', ' ')[0]));
        var view = new SceneObject("list", shelf.Transform).Add<TView>();
        (view.ScrollPagingRect, shelf.Paging) = (paging, paging);
        shelf.Fill(view, rows);
        return shelf;
    }

    public static CircularRecordMenu[] Rows(string rows) =>
    [
        .. from word in rows.Split(' ', StringSplitOptions.RemoveEmptyEntries)
           let parts = word.Split('*')
           from i in Enumerable.Range(0, parts.Length > 1 ? int.Parse(parts[1]) : 1)
           select new CircularRecordMenu { PrefabKey = parts[0] },
    ];

    private static Shelf Make(out Transform content)
    {
        var page = new SceneObject("page").Add<Canvas>();
        var o = new SceneObject("window", page.Transform);
        o.Transform.SizeDelta = new(400);
        o.Add<TouchArea>();
        o.Add<Mask>();
        content = new SceneObject("content", o.Transform).Transform;
        content.AnchorMin = content.AnchorMax = content.Pivot = Vector2.UnitY;
        content.SizeDelta = new(400);
        return o.Add<Shelf>();
    }

    private void Fill(CircularViewerBase view, string rows)
    {
        View = view;
        view.ObjectPool = view.Object.Add<ObjectPool>();
        foreach (var length in Rows(rows).Select(r => r.PrefabKey).Distinct())
        {
            var template = SceneObject.Template(length);
            var along = int.Parse(length);
            template.Transform.SizeDelta = view is CircularViewerColumns ? new(along) : view.IsVertical ? new(400, along) : new(along, 400);
            template.Add<TouchArea>();
            template.Add<Button>().Clicked.Bind(template.Add<Row>(), nameof(Row.OnSelected));
            view.ObjectPool.AddPrefab(template);
        }

        view.SetRecords(Rows(rows));
        view.Tick();
    }

    protected override void OnFrame()
    {
        while (TouchDispatcher.CaptureGesture() is { } gesture) _gestures.TryAdd(gesture.Id, gesture);
        if (Paging != null) Act(Paging);
        else if (View.SelectedIndex >= 0) _told.Add($"row {View.SelectedIndex}");
        _stack.Tick();
        if (Paging == null) View.Tick();
        else if (View is CircularViewer pages) pages.OnUpdate(_gestures);
        else ((CircularViewerLoop)View).OnUpdate(_gestures);
        foreach (var (id, gesture) in _gestures)
        {
            if (gesture.Enabled) continue;
            TouchDispatcher.ReleaseGesture(gesture);
            _gestures.Remove(id);
        }
    }

    private void Act(ScrollPagingRect paging)
    {
        if (!paging.HasEvented || !_stack.IsEmpty) return;
        _told.Add(paging.EventedId == ScrollPagingEventId.Entity ? $"row {View.SelectedIndex}" : paging.EventedId.ToString());
        if (paging.EventedId == ScrollPagingEventId.StartScroll) paging.PushStateScrollSequence(_stack);
        if (paging.EventedId == ScrollPagingEventId.PrevPage) paging.PushStatePrevPage(_stack);
        if (paging.EventedId == ScrollPagingEventId.NextPage) paging.PushStateNextPage(_stack);
    }

    /// <summary>Resets the screen, as when it closes.</summary>
    public void Reset()
    {
        _stack.Init();
        Object.Active = false;
        Object.Active = true;
    }

    /// <summary>The screen opens another one, which releases all gestures.</summary>
    public void TakeGestures() => _gestures.Clear();
}

internal sealed class Row : CircularEntityMenu
{
    public static int Made;

    protected override void OnCreate() => Made++;
}

internal static class Finger
{
    private static Vector2 _place;

    /// <summary>
    /// A finger along the list, one word per frame: positions in pixels from the screen's centre, "_5" rests for five frames, "^" lifts it.
    /// It stays in place between calls.
    /// </summary>
    public static void Draw(this Stage stage, string path, bool vertical)
    {
        foreach (var word in path.Split(' '))
        {
            var frames = 1;
            if (word[0] == '_')
            {
                frames = int.Parse(word[1..]);
            }
            else if (word == "^")
            {
                Input.Feed(new(0, TouchPhase.Ended, _place));
            }
            else
            {
                _place = Screen.Size / 2 + (vertical ? Vector2.UnitY : Vector2.UnitX) * int.Parse(word);
                Input.Feed(new(0, Input.Touches.Any(t => t.Phase < TouchPhase.Ended) ? TouchPhase.Moved : TouchPhase.Began, _place));
            }

            stage.Frames(frames);
        }
    }
}
