using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A place on the home field where a figure stands and talks.</summary>
public sealed class HomeCharacter : Component
{
    private const int Calm = 1;
    private const float FlinchSeconds = 0.28f, FlinchDepth = 0.04f;

    private ObjectPool? _pool;
    private TalkManager? _talk;

    public Speaker? Speaker => Object.Get<Speaker>();
    public ModelHomeCharacter? Model { get; private set; }
    public Puppet2DController? Puppet2D { get; private set; }

    public void Initialize(ObjectPool pool, TalkManager? talk) => (_pool, _talk) = (pool, talk);
    public void SetStarter() => Speaker?.SetStarter();
    public void PlaceCharacter(long homeSkinId) => PlaceCharacter(new ModelHomeCharacter(homeSkinId));

    /// <summary>Puts a figure there. The previous one returns to the pool; without a template the place stays empty.</summary>
    public void PlaceCharacter(ModelHomeCharacter model)
    {
        if (Model != null && Puppet2D != null) _pool?.DelObject(Puppet2D.Object, Model.P2DAssetBundleName);
        (Puppet2D, Model) = (null, model);
        if (_pool?.ContainsPrefab(model.P2DAssetBundleName) != true) return;
        Puppet2D = _pool.NewObjectAsComponent<Puppet2DController>(model.P2DAssetBundleName);
        if (Puppet2D == null) return;
        GameHelper.SetParentAndResetSRT(Puppet2D.Transform, Transform);
        GameHelper.SetActive(Puppet2D, true);
        Speaker?.Initialize(model.CharacterId, model.HomeCueSheetName, false);
        _talk?.AddSpeaker(Speaker);
        Speaker?.CallBackPlayAnimation = Move;
        Puppet2D.Mouth?.HomeMode = true;
        HideCharacter();
    }

    public void ShowCharacter()
    {
        if (Puppet2D == null) return;
        GameHelper.SetActive(this, true);
        Show(Puppet2D, true);
    }

    public void HideCharacter()
    {
        if (Puppet2D != null) Show(Puppet2D, false);
    }

    /// <summary>The figure was touched in the middle of a sentence.</summary>
    public void Flinch()
    {
        var figure = Puppet2D;
        if (figure == null) return;
        Tween.Run(figure, 0, 1, FlinchSeconds, Ease.Linear, t =>
        {
            var dent = FlinchDepth * MathF.Sin(t * MathF.Tau);
            figure.Transform.LocalScale = new(1 + dent, 1 - dent, 1);
        });
    }

    private static void Show(Puppet2DController figure, bool shown)
    {
        GameHelper.SetActive(figure.Drawables, shown);
        figure.Mouth?.Enabled = shown;
        figure.Model?.Enabled = shown;
    }

    /// <summary>Plays a motion. A name that the figure doesn't know has no effect.</summary>
    private void Move(string name)
    {
        var motion = name == ""
            ? Calm
            : GameData.Puppet2DMotionTable?.Records.Find(m => m.ScriptName == name && m.CharacterSkinId == Model?.CharacterSkinId)?.MotionId;
        if (motion != null) Puppet2D?.Animator?.Set("MotionId", motion.Value);
    }
}
