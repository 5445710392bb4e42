namespace Client.Scenes.Menus;

/// <summary>A mark for each page; the current one is lit.</summary>
public sealed partial class BannerIndexController : Component
{
    [Scene] public Transform? BannerIndexParent;
    [Scene] public SceneObject? BannerIndexPrefab;

    public List<BannerIndex> BannerIndexes { get; } = [];

    /// <summary>A single page needs no mark.</summary>
    public void Setup(int count)
    {
        foreach (var mark in BannerIndexes) World.Destroy(mark.Object);
        BannerIndexes.Clear();
        for (var i = 0; i < count && count > 1 && BannerIndexPrefab != null; i++)
        {
            var mark = World.Copy(BannerIndexPrefab);
            mark.Transform.SetParent(BannerIndexParent, keep: false);
            mark.Active = true;
            BannerIndexes.Add(mark.Get<BannerIndex>()!);
        }

        Reset();
    }

    public void SetActive(int index)
    {
        for (var i = 0; i < BannerIndexes.Count; i++) BannerIndexes[i].SetActive(i == index);
    }

    public void Reset() => SetActive(0);
}

/// <summary>One page's mark.</summary>
public sealed partial class BannerIndex : Component
{
    [Scene] public SceneObject? ActiveObject, PassiveObject;

    public void SetActive(bool value)
    {
        GameHelper.SetActive(ActiveObject, value);
        GameHelper.SetActive(PassiveObject, !value);
    }
}
