using Client.Scenes.Menus;

namespace Client.Scenes.Fight;

/// <summary>Pointers and the hole in the dimmed screen. They stay on their targets, however cards and camera move.</summary>
public sealed partial class LayerAdditionalDisplay
{
    private const float HideSeconds = 0.4f;
    /// <summary>Grade and power are below a card's middle: arrows pass left of them.</summary>
    private static readonly Vector2 Leaves = new(-34, 24), Arrives = new(-56, 24);

    [Scene] public TutorialEmphasis? Emphasis;
    [Scene] public SceneObject? IconTemplate;
    [Scene] public Transform? IconsRoot;

    private readonly List<(AdditionalIcon Icon, AdditionalDisplayStep.UIIconParameter Parameter)> _icons = [];
    private AdditionalDisplayStep.Emphasis? _hole;
    private float _hiddenFor;

    private void SetIcon(AdditionalDisplayStep.UIIconParameter parameter)
    {
        if (parameter.Type == AdditionalIcon.Type.None || IconTemplate == null) return;
        var parent = parameter.AttachToParent ? ObjectTransform(parameter.Parent, parameter.ParentId) : null;
        var icon = World.Copy(IconTemplate, parent == null ? IconsRoot : parent).Get<AdditionalIcon>()!;
        GameHelper.SetActive(icon, true);
        _icons.Add((icon, parameter));
        var (from, to) = Ends(parameter);
        icon.Set(parameter.Type, from, to);
    }

    private void SetEmphasis(AdditionalDisplayStep.Emphasis emphasis)
    {
        if (_canvas != null && emphasis.Type != TutorialEmphasis.Type.None) _canvas.Order = OrderWithHole;
        _hole = emphasis;
        Emphasis?.Set(emphasis.Type, CalcPosition(emphasis.Object, emphasis.ObjectId, emphasis.Position), emphasis.Scale);
    }

    private void ClearPointers()
    {
        if (_canvas != null) _canvas.Order = Order;
        foreach (var (icon, _) in _icons) World.Destroy(icon?.Object);
        _icons.Clear();
        (_hole, _hiddenFor) = (null, 0);
        Emphasis?.Reset();
    }

    private void UpdateConstraints()
    {
        foreach (var (icon, parameter) in _icons)
        {
            if (icon == null || parameter.AttachToParent || ObjectTransform(parameter.FromObject, parameter.FromObjectId) == null) continue;
            var (from, to) = Ends(parameter);
            icon.UpdatePositions(from, to);
        }

        if (_hole != null && ObjectTransform(_hole.Object, _hole.ObjectId) != null)
            Emphasis?.SetPosition(CalcPosition(_hole.Object, _hole.ObjectId, _hole.Position));
    }

    /// <summary>
    /// Hides the pointers while they would be under a card's details, and while the player is already doing what they show:
    /// the card, the aim, both totals and the outcome must stay visible. If the player changes their mind, the pointers return.
    /// </summary>
    private void EnableArrowCursor()
    {
        var acts = Model!.DraggingCard != null || Model.BrowsingCard != null || Context!.P1.UIContext?.BattlePower?.IsActive == true
            || Context.InBattle || Model.TickEnabled && CommandManager?.Executing != null;
        _hiddenFor = acts ? HideSeconds : _hiddenFor - Dt;
        foreach (var (icon, _) in _icons) GameHelper.SetActive(icon, _hiddenFor <= 0);
    }

    private (Vector2 From, Vector2 To) Ends(AdditionalDisplayStep.UIIconParameter parameter)
    {
        if (parameter.AttachToParent) return default;
        var from = CalcPosition(parameter.FromObject, parameter.FromObjectId, parameter.From);
        if (parameter.FromOnly) return (from, from);
        var to = CalcPosition(parameter.ToObject, parameter.ToObjectId, parameter.To);
        return (IsCircle(parameter.FromObject) ? from + Leaves : from, IsCircle(parameter.ToObject) ? to + Arrives : to);

        static bool IsCircle(AdditionalDisplayStep.ObjectType type) =>
            type is AdditionalDisplayStep.ObjectType.CircleP1 or AdditionalDisplayStep.ObjectType.CircleP2;
    }

    /// <summary>From the middle of the screen.</summary>
    private Vector2 CalcPosition(AdditionalDisplayStep.ObjectType type, int id, Vector2 missing)
    {
        var target = ObjectTransform(type, id);
        if (target == null) return missing;
        var at = target.Object.Layer == GameHelper.DefaultLayer
            ? FightUtil.WorldToTargetPoint(target.Position, Model!.MainCamera!, clamp: false)
            : target.AnchoredPosition;
        return new(at.X, at.Y);
    }

    private Transform? ObjectTransform(AdditionalDisplayStep.ObjectType type, int id)
    {
        Component? found = type switch
        {
            AdditionalDisplayStep.ObjectType.CircleP1 => Context!.P1.GetCircleController((CircleId)id),
            AdditionalDisplayStep.ObjectType.CircleP2 => Context!.P2.GetCircleController((CircleId)id),
            AdditionalDisplayStep.ObjectType.Card => Model!.FindShownCard(id),
            _ => null,
        };
        return found == null ? null : found.Transform;
    }
}
