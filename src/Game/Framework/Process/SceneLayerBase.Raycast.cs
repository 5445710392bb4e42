namespace Plinth.Process;

/// <summary>What is at a place on the screen.</summary>
public partial class SceneLayerBase
{
    private static readonly Vector2 Nowhere = new(-100, -100);

    public Vector2 RaycastPosition { get; private set; }
    public List<Hit> RaycastList { get; } = [];

    /// <summary>What is there, topmost first. Within <paramref name="sensitivity"/> of the last place it reuses the result; 0 always looks again.</summary>
    public List<Hit> RaycastAll(Vector2 position, float sensitivity = 0)
    {
        if (Vector2.Distance(RaycastPosition, position) < sensitivity) return RaycastList;
        RaycastList.Clear();
        RaycastList.AddRange(Input.HitsAt(position));
        RaycastPosition = position;
        return RaycastList;
    }

    /// <summary>What the last look found, one per line.</summary>
    public string DumpRaycastList() => "--- Raycast List.\n" + string.Concat(RaycastList.Select(hit => hit.Object.Name + "\n"));

    public void ClearRaycastList() => RaycastList.Clear();

    /// <summary>Looks at the topmost object only.</summary>
    public T? GetComponentAtScreenPosition<T>(Vector2 position, float sensitivity = 0) where T : class =>
        RaycastAll(position, sensitivity).FirstOrDefault().Graphic?.Object.Get<T>();

    public T[] GetComponentsAtScreenPosition<T>(Vector2 position, float sensitivity = 0) where T : class =>
        [.. RaycastAll(position, sensitivity).Select(hit => hit.Object.Get<T>()).OfType<T>()];

    /// <summary>Makes the next call look again.</summary>
    private void ForgetRaycast() => RaycastPosition = Nowhere;
}
