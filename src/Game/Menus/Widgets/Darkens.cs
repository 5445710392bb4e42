namespace Client.Scenes.Menus;

/// <summary>Darkens another object while this one is active: it works for pictures of any shape, without a shade that has to fit them.</summary>
public sealed class Darkens : Component
{
    private static readonly Color Dark = new(0.4f, 0.36f, 0.46f);

    [Scene] private SceneObject? _what;

    protected override void OnEnable() => Tint(Dark);
    protected override void OnDisable() => Tint(Color.White);

    private void Tint(Color tint)
    {
        foreach (var picture in _what?.All<Graphic>(Reach.Below, true) ?? []) picture.Tint = tint;
    }
}
