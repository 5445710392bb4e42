namespace Client.Scenes.Menus;

/// <summary>A full screen that appears the wrong way leaves the player in the dark, so each layout has to say <c>legacy=</c> on or off.</summary>
internal sealed class ScreenMotions : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from root in layout.Roots
        where root.All<SceneLayerBase>(Reach.Own).Any(layer => IsFullScreen(layer.GetType()))
        let line = layout.Lines.First(line => line.Name == root.Name)
        where line.Value("legacy") == null
        select layout.Wrong(
            line, "how does it open? legacy=off anim=Screen over a screen that stays, legacy=on for pages that replace each other under the black cover");

    private static bool IsFullScreen(Type? type) =>
        type != null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(LayerMenuBase<>) || IsFullScreen(type.BaseType));
}
