namespace Client.Scenes.Menus;

/// <summary>
/// What a screen puts into the header's free space. Only the topmost screen's is shown.
/// A way back also hides the footer's tabs while it is there.
/// </summary>
public sealed class HeaderCorner : Component
{
    /// <summary>Those of all open screens, from the lowest to the topmost.</summary>
    private static readonly PerWorld<List<HeaderCorner>> Screens = new(() => []);

    [Scene] public bool CoversTabs;

    public static bool TabsAreCovered => Screens.Value is [.., { CoversTabs: true }];

    protected override void OnEnable()
    {
        Screens.Value.Add(this);
        ShowTopmost();
    }

    protected override void OnDisable()
    {
        Screens.Value.Remove(this);
        ShowTopmost();
    }

    private static void ShowTopmost()
    {
        foreach (var corner in Screens.Value) corner.Object.Get<Group>()?.Alpha = corner == Screens.Value[^1] ? 1 : 0;
    }
}
