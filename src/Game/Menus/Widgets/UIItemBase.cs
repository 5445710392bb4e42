namespace Client.Scenes.Menus;

/// <summary>Shows a thing by its type and id. What it loads stays in the kit, for all views of a scene.</summary>
public abstract class UIItemBase : TaskNode
{
    public ModelItem? ModelItem { get; protected set; }
    public ItemKit? Kit { get; protected set; }
    /// <summary>Its picture is in place; a card's never counts.</summary>
    public bool Completed { get; protected set; }
    public int ItemType => ModelItem?.TypeId ?? 0;
    public long ObjectId => ModelItem?.ObjectId ?? 0;

    public virtual void Reset() => NotBuilt.Answer();
    public virtual void Hide() { }

    protected IEnumerator CoStateLoadTexture_(StateStack s, string bundleName, string assetName, Action<Texture?>? callback) => NotBuilt.Answer(Enumerable.Empty<object>().GetEnumerator());
}

/// <summary>The small view: rows, rewards, prices.</summary>
public sealed class UIItemThumbnail : UIItemBase
{
    /// <param name="action">What a tap does. Without it the view isn't touched.</param>
    public void Setup(ModelItem modelItem, ItemKit? kit, Action? action = null) => NotBuilt.Answer();
    public void Setup(int itemType, long objectId, ItemKit? kit, Action? action = null) => Setup(new ModelItem(itemType, objectId, 1), kit, action);
    public void Setup(long objectId, ItemKit? kit, Action? action = null) => Setup(new ModelItem(objectId, 1), kit, action);
}

/// <summary>The large view, for one thing alone.</summary>
public class UIItemEyeCatch : UIItemBase
{
    public void Setup(ModelItem modelItem, ItemKit? kit) => NotBuilt.Answer();
    public void Setup(int itemType, long objectId, ItemKit? kit) => Setup(new ModelItem(itemType, objectId, 1), kit);
    public void Setup(long objectId, ItemKit? kit) => Setup(new ModelItem(objectId, 1), kit);
}

/// <summary>The large view that shows a home skin as a living figure.</summary>
public sealed class UIItemEyeCatchSupply : UIItemEyeCatch;
