using Client.Scenes.Fight;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>Effects that run on a timeline in a fight: blows, circles, effects on cards. They run in a fight without cards or screen.</summary>
public sealed class LayerFightVFX : LayerEffectViewer<VFXObjectBase>
{
    private const float Nearest = 10, Between = 1.6f;
    private const int Power = 5000;

    [Scene] private ModelFight? _fight;
    [Scene] private SceneObject? _onPlayingRoot;
    [Scene] private GachaSecondsCounter? _counter;

    protected override SceneModel? Pool => _fight;
    private bool IsPlaying => Effect?.Timeline?.Playing == true;

    public override void Initialize(object?[]? argv)
    {
        if (_fight!.Context == null) FightWiring.Join(_fight);
        base.Initialize(argv);
        _fight.UICamera = Camera;
        CueManager.Register("fight", "fight.acb");
        CueManager.Register("fight_vfx", "fight_vfx.acb");
    }

    protected override void LetGo()
    {
        base.LetGo();
        _counter?.Reset();
        CueManager.Unregister("fight");
        CueManager.Unregister("fight_vfx");
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        var (name, list) = (Chosen(EffectListDropdown!), EffectListDropdown!);
        switch (Clicked.Id)
        {
            case ViewerButtonId.Exit: PullLayer(); return StateStackResult.Yield;
            case ViewerButtonId.Play when IsPlaying: Pause(); break;
            case ViewerButtonId.Play when Effect?.Timeline?.Time > 0: Resume(); break;
            case ViewerButtonId.Play: Play(name); break;
            case ViewerButtonId.Prev or ViewerButtonId.Next:
                list.Value += Clicked.Id == ViewerButtonId.Prev ? -1 : 1;
                if (Chosen(list) != name) Play(Chosen(list));
                break;
            case ViewerButtonId.Stop: Stop(); break;
            case ViewerButtonId.Default: (ZoomSlider!.Value, LRSlider!.Value, UDSlider!.Value) = (1, 0, 0); break;
            // Another effect was selected while this one is playing.
            default:
                if (Effect != null && Effect.Name != name) Play(name);
                break;
        }

        LookFrom(Nearest - ZoomSlider!.Value);
        if (Effect != null) Effect.Transform.LocalAngles = Effect.Transform.LocalAngles with { X = UDSlider!.Value, Y = LRSlider!.Value };
        _fight!.RootTask!.Tick(Dt);
        if (Effect != null && Effect.Model == null) Stop();
        return StateStackResult.Yield;
    }

    protected override void Stop()
    {
        if (Effect != null) _fight?.RootTask?.Remove(Effect);
        base.Stop();
        _counter?.Stop();
        GameHelper.SetActive(_onPlayingRoot, false);
    }

    private void Play(string name)
    {
        var effect = Make(name);
        if (effect == null) return;
        // The effect ends with its last frame instead of returning to a pool.
        effect.UseObjectPool = false;
        if (effect.Timeline != null) effect.Timeline.Wrap = ToggleLoop!.Value ? TimelineWrap.Loop : TimelineWrap.None;
        SetUp(effect);
        GameHelper.SetActive(effect, true);
        _counter!.Start();
        GameHelper.SetActive(_onPlayingRoot, true);
    }

    private void Pause()
    {
        Effect!.Timeline!.Pause();
        _counter!.Pause();
    }

    private void Resume()
    {
        Effect!.Timeline!.Play();
        _counter!.Resume();
    }

    /// <summary>A dummy card stands in for those that an effect belongs to.</summary>
    private void SetUp(VFXObjectBase effect)
    {
        var card = new CardNodes();
        switch (effect)
        {
            case VFXAttackObject blow:
                blow.Setup(_fight!, card, card);
                Put(blow.OffenceLocator3D, -Between);
                Put(blow.DefenceLocator3D, Between);
                break;
            case VFXPowerBuffObject number:
                number.Setup(_fight!, card, Power);
                break;
            case VFXCardObject lying:
                lying.Setup(_fight!, card);
                break;
            case VFXUnitStatusObject status:
                status.Setup(_fight!, card);
                status.RequestPlayLoop();
                break;
        }

        if (effect is VFXReformObject or VFXUnitStatusObject) LayOnCard(effect);
    }

    private static void Put(Transform? locator, float z)
    {
        if (locator != null) locator.LocalPosition = new(0, 0, z);
    }
}
