/// <summary>Lets one drag move several areas, such as a list within a list: it hands each drag to every receiver on its object and above.</summary>
public sealed class MultiScroller : Component, IBeginDrag, IDrag, IEndDrag
{
    private IBeginDrag[] _begin = [];
    private IDrag[] _drag = [];
    private IEndDrag[] _end = [];

    /// <summary>Areas that are added later get no drags.</summary>
    protected override void OnStart()
    {
        (_begin, _drag, _end) = (Others<IBeginDrag>(), Others<IDrag>(), Others<IEndDrag>());
    }

    public void OnBeginDrag(PointerEvent e) => Array.ForEach(_begin, r => r.OnBeginDrag(e));
    public void OnDrag(PointerEvent e) => Array.ForEach(_drag, r => r.OnDrag(e));
    public void OnEndDrag(PointerEvent e) => Array.ForEach(_end, r => r.OnEndDrag(e));

    private T[] Others<T>() where T : class => [.. Object.All<T>(Reach.Above).Where(r => r is not MultiScroller)];
}
