using Client.Scenes.Fight;
using Plinth.AssetBundles;

namespace Client.Scenes.DebugMenu;

/// <summary>
/// One effect at a time on a stage that can be turned. The stage has a camera of its own, which draws over the screen's panel;
/// effects are placed as they would be on the board.
/// </summary>
/// <typeparam name="TEffect">The component that marks the effects: all templates with it are listed.</typeparam>
public abstract class LayerEffectViewer<TEffect> : LayerViewer where TEffect : Component
{
    private static readonly string[] Folders = ["glint/", "vfx/"];

    [Scene] protected Camera? Camera;
    [Scene] protected Dropdown? EffectListDropdown;
    [Scene] protected Toggle? ToggleLoop;
    [Scene] protected Slider? ZoomSlider, LRSlider, UDSlider;
    /// <summary>Where the camera looks, and how steeply down.</summary>
    [Scene] protected Vector3 CameraOffsetPos;
    [Scene] protected float CameraAngleX = 30;
    private readonly List<string> _templates = [];
    private SceneObject? _card;

    /// <summary>Holds the templates and makes the effects.</summary>
    protected abstract SceneModel? Pool { get; }
    protected TEffect? Effect { get; private set; }

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        s.Swap(CoStateLoadGlint());
        return StateStackResult.Continue;
    }

    protected override void LetGo()
    {
        Stop();
        foreach (var name in _templates) Pool?.RemovePrefab(name);
        _templates.Clear();
        base.LetGo();
    }

    protected virtual void Stop()
    {
        if (Effect != null) World.Destroy(Effect.Object);
        World.Destroy(_card);
        (Effect, _card) = (null, null);
    }

    /// <summary>The new effect replaces the previous one.</summary>
    protected TEffect? Make(string name)
    {
        Stop();
        Effect = Pool?.NewObjectAsComponent<TEffect>(name);
        if (Effect == null) return null;
        var canvases = Effect.Object.All<Canvas>(Reach.Below, hidden: true);
        if (canvases.Count == 0) LayOnCard(Effect);
        // Canvases in screen space would lie over everything.
        foreach (var canvas in canvases)
            if (!canvas.InSpace) canvas.Camera = Camera;
        return Effect;
    }

    /// <summary>Some effects are made for the canvas of a card.</summary>
    protected void LayOnCard(TEffect effect)
    {
        if (_card == null) _card = NewCard();
        GameHelper.SetParentAndResetSRT(effect.Transform, _card.Transform);
    }

    private static SceneObject NewCard()
    {
        var card = new SceneObject("card");
        card.Add<Canvas>().InSpace = true;
        card.Transform.Resize(FightDefines.CardSize.X, FightDefines.CardSize.Y);
        (card.Transform.LocalScale, card.Transform.LocalAngles) = (new(0.01f), new(90, 0, 0));
        return card;
    }

    protected void LookFrom(float distance)
    {
        var turn = Turn.FromAngles(new(CameraAngleX, 0, 0));
        Camera!.Transform.LocalRotation = turn;
        Camera.Transform.Position = CameraOffsetPos - Vector3.Transform(Vector3.UnitZ * distance, turn);
    }

    private IEnumerator CoStateLoadGlint()
    {
        var bundles = AssetBundleManager.GetAllAssetBundleNames()
            .Where(name => Array.Exists(Folders, folder => name.StartsWith(folder, StringComparison.Ordinal)));
        yield return CoLoad(bundles.Select(name => AssetBundleManager.LoadAllAssetsAsync(name)), Add);
        Fill(EffectListDropdown!, _templates.Order(StringComparer.Ordinal));
    }

    private void Add(EngineObject asset)
    {
        if (asset is not SceneObject template || template.Get<TEffect>() == null || Pool!.ContainsPrefab(template.Name)) return;
        Pool.AddPrefab(template);
        _templates.Add(template.Name);
    }
}
