using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Shows an item by its type and id. What it loads stays in the kit, for all views of a scene.</summary>
public abstract partial class UIItemBase : TaskNode
{
    public ModelItem? ModelItem { get; protected set; }
    public ItemKit? Kit { get; protected set; }
    /// <summary>The load in progress; a view has at most one.</summary>
    public LoadAssetOperation? Operation { get; private set; }
    /// <summary>The item's picture is in place; a card's never counts.</summary>
    public bool Completed { get; protected set; }
    public int ItemType => ModelItem?.TypeId ?? 0;
    public long ObjectId => ModelItem?.ObjectId ?? 0;

    /// <summary>All widgets that can show an item. At most one of them is visible.</summary>
    protected abstract IEnumerable<Component?> Pictures { get; }

    protected override void OnFrame()
    {
        if (Standalone) Tick(Director.DeltaTime);
    }

    public override int OnUpdate(float dt)
    {
        Fsm.Tick();
        return 0;
    }

    public virtual void Reset()
    {
        Hide();
        ResetOperation();
        (Completed, ModelItem) = (false, null);
    }

    public virtual void Hide()
    {
        foreach (var picture in Pictures) GameHelper.SetActive(picture, false);
    }

    /// <summary>Drops a load that is no longer needed.</summary>
    public void ResetOperation()
    {
        if (Operation == null) return;
        AssetBundleManager.RejectLoadOperation(Operation);
        Operation = null;
    }

    /// <summary>False if there is nothing to do: no kit, or the same item again.</summary>
    protected bool Take(ModelItem item, ItemKit? kit)
    {
        if (kit == null || item.ObjectId == ObjectId) return false;
        Reset();
        (ModelItem, Kit) = (item, kit);
        Fsm.Init();
        return true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResetOperation();
        foreach (var picture in Pictures)
        {
            ResourceHelper.ReleaseUGuiImage(picture as Image);
            ResourceHelper.ReleaseUGuiRawImage(picture as RawImage);
        }

        Kit = null;
    }
}
