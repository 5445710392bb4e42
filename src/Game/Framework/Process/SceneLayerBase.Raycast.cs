namespace Plinth.Process;

/// <summary>What lies at a place on the screen.</summary>
public partial class SceneLayerBase
{
    public Vector2 RaycastPosition { get; protected set; }
    public List<Hit> RaycastList { get; } = [];

    /// <summary>Topmost first. Within <paramref name="sensitivity"/> of the last place it answers what it found there; 0 always looks anew.</summary>
    public List<Hit> RaycastAll(Vector2 position, float sensitivity = 0) => NotBuilt.Answer(RaycastList);
    public void ClearRaycastList() => RaycastList.Clear();
    public T? GetComponentAtScreenPosition<T>(Vector2 position, float sensitivity = 0) where T : class => NotBuilt.Answer<T>();
    public T[] GetComponentsAtScreenPosition<T>(Vector2 position, float sensitivity = 0) where T : class => NotBuilt.Answer<T[]>([]);
}
