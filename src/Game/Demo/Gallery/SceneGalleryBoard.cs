using System.Globalization;
using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Client.Scripts;
using Plinth.Devices;
using Sixfold.Game.FightLab;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>A position on the real board, with the game's own cards. Touching a card shows its name.</summary>
public sealed partial class SceneGalleryBoard : GalleryScene<ModelFight>
{
    private const string Example =
        "P1 S=3 R1=2 R2=1* R3=1 R4=1 R5=2 hand=3h,2,1,0,3c dmg=1,2,3/ drop=1,2 lib=1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1 | " +
        "P2 S=3* R1=2 R2=1 R3=1 R5=2 hand=1,1,1,1 dmg=1,1,1,2 drop=1 lib=1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1";
    private static readonly string[] Sleeves = ["sleeves/sl610100001", "sleeves/sl610100021"];
    private static readonly long[] Skins = [620010101, 620010201];

    static SceneGalleryBoard() => World.Resetting += () => (Position, Commands, Card) = (Example, [], "");

    /// <summary>The position to show, written for <see cref="Fixture"/>.</summary>
    public static string Position { get; set; } = Example;
    /// <summary>The name of the card that replaces the position's @.</summary>
    public static string Card { get; set; } = "";
    /// <summary>What happens there, written for <see cref="CommandText"/>; <c>Use(2)</c> begins the first ability of card 2.</summary>
    public static string[] Commands { get; set; } = [];
    public bool IsReady { get; private set; }
    /// <summary>The error in the position or the commands; null if there is none.</summary>
    public string? Mistake { get; private set; }
    /// <summary>The last command has ended.</summary>
    public bool IsDone { get; private set; }
    [Scene] private Label? _touchedLabel;
    private Gesture? _gesture;

    public override void Tick()
    {
        var root = Model!.RootTask!;
        Model.OnEnterFrame();
        root.OnEnterFrame();
        Model.FocusedLayer?.Tick();
        base.Tick();
        if (Model.FocusedLayer == null) TellTouched();
        root.Tick(Director.DeltaTime);
        Model.ResetMenuButtonId();
        root.OnLeaveFrame();
        Model.OnLeaveFrame();
    }

    private void TellTouched()
    {
        if (_gesture == null) _gesture = TouchDispatcher.CaptureGesture();
        if (_gesture?.Tapped == true)
        {
            var card = BehaviourProxy.GetAs<CardNodes>(GetComponentAtScreenPosition<BehaviourProxy>(new(_gesture.P1.X, _gesture.P1.Y)));
            _touchedLabel!.Text = card?.Unit?.Name ?? "";
            Model!.BrowseCard(card, UnitInfoMode.Default);
            Log.Info($"touched {card?.Unit?.Name ?? "nothing"}");
        }

        if (_gesture?.Done != true) return;
        TouchDispatcher.ReleaseGesture(_gesture);
        _gesture = null;
    }

    protected override IEnumerator CoShow(StateStack s)
    {
        var model = FightWiring.Wire(Model!, new(), new(), new());
        var bundles = SharedStateDelegates.PushStateAssetLoader(s, [.. Sleeves, .. Skins.Select(GameData.FightSkinIdToAssetBundleName)]);
        yield return null;
        foreach (var name in Sleeves) model.Textures[Path.GetFileName(name)] = bundles[name]!.LoadOneAsset<Texture>(Path.GetFileName(name))!;

        var cards = new ContentCards();
        foreach (var card in cards.All) IllustManager.Kit!.RequestCardTex(IllustManager.Kit.AllocHandleWithUnitId(card.Id));
        while (IllustManager.Kit!.Tick()) yield return null;

        var settings = Fixture.Empty();
        (settings.P1!.IsCpu, settings.P2!.SleeveId, settings.P2.BgId, settings.TimerMode) = (false, 610100021, 600100021, 1);
        (settings.P1.SkinId, settings.P2.SkinId) = (Skins[0], Skins[1]);
        LabFight.Prepare(model, settings);
        foreach (var player in model.Context.Players) player.SetTimeLimit(GameData.GetFightMaxSeconds() * 0.75f);
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, "scenes/fight", "Fight_Main", screen => Open((LayerMain)screen!));
        yield return null;
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, "scenes/fight", "Fight_Cutin", screen => AddCutins((LayerCutin)screen!));
        yield return null;
        foreach (var (player, skin) in model.Context.Players.Zip(Skins))
        {
            var face = bundles[GameData.FightSkinIdToAssetBundleName(skin)]!.LoadOneAsset<SceneObject>(GameData.FightSkinIdToFaceAssetName(skin))!;
            player.Emotion!.SetSkin(World.Copy(face).Get<FacialSkin>());
        }

        string[] effects = ["glint/common", "glint/triggers", "vfx/card", "vfx/abilities", .. Skins.Select(GameData.FightSkinIdToSkinBuAssetBundleName)];
        foreach (var bundle in effects)
            yield return VFXHelper.CoLoadVFX(model, "", bundle);
        yield return MenuStateDelegates.CoLoadFigures(Skins, model.ObjectPool);
        // Circles take their places on their first tick.
        yield return null;
        yield return null;
        ICommand[] commands;
        try
        {
            Fixture.Place(model.Context, Position, cards.Next, dealt => Card == "" ? dealt : cards[Card]);
            commands = [.. Commands.Select(Read)];
        }
        catch (Exception e) when (e is FormatException or InvalidDataException)
        {
            Mistake = e.Message;
            yield break;
        }

        TransitionController.SetWaiting(false);
        IsReady = true;
        Play(commands);
    }

    /// <summary>Plays commands one after the other.</summary>
    public void Play(params ICommand[] commands)
    {
        IsDone = false;
        Fsm.Push(CoPlay(commands));
    }

    private IEnumerator CoPlay(ICommand[] commands)
    {
        foreach (var command in commands) yield return Model!.Context.CommandManager!.Run(command, Fsm);
        IsDone = true;
    }

    private ICommand Read(string command) => command.StartsWith("Use(", StringComparison.Ordinal)
        && Model!.Context.UniqueIdToUnit(int.Parse(command[4..^1], CultureInfo.InvariantCulture)) is { } unit
        ? new CommandInitializeInvoke(new(unit, unit.Record!.AbilityIds[0], 0)) : CommandText.Read(command);

    private void Open(LayerMain screen)
    {
        screen.Initialize([Model]);
        GameHelper.SetActive(screen, true);
    }
}
