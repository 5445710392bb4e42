using Client.Scenes.Menus;
using Client.Scripts;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Loads a fight's pictures and sounds into the model, under the names by which the board asks for them. Whatever is missing leaves its place empty.
/// </summary>
public sealed partial class SceneFight
{
    private const string FightBundle = "scenes/fight";

    /// <summary>Screens that are loaded from the start. The others are loaded when they are needed.</summary>
    private static readonly string[] Preloaded =
    [
        "Fight_Main", "Fight_Menu", "Fight_Soul", "Fight_ZoneField", "Fight_ZoneView", "Fight_TriggerInfo", "Fight_Emote", "Fight_Cutin",
        "Fight_ChooseAbility", "Fight_ChooseFieldUnit", "Fight_ChooseCircle",
    ];

    /// <summary>One after the other, while the loading card is shown.</summary>
    private static readonly Func<SceneFight, IEnumerator>[] Loads =
    [
        scene => scene.CoVoiceCueLoad(), scene => scene.CoStateLoadGlint(), scene => scene.CoStateLoadVfx(), scene => scene.CoStateLoadSleeves(),
        scene => scene.CoStateLoadScene(), scene => scene.CoStateLoadCards(), scene => scene.CoStateLoadEtc(),
        scene => MenuStateDelegates.CoLoadFigures(scene.SkinIds, scene.Model!.ObjectPool),
    ];

    /// <summary>Called as soon as both fighters are known: the scene's bundle opens, and the cards' pictures are unpacked in the background.</summary>
    public static void LoadAhead(params SettingData.Player[] sides)
    {
        AssetBundleManager.ReleaseHandle(AssetBundleManager.RequestHandle(FightBundle));
        var cards = sides.SelectMany(side => side.DeckItems).Select(item => GameData.UnitIdToCardAssetBundleName(item.UnitId));
        foreach (var bundle in cards.Distinct().Where(AssetBundleManager.ContainsInCatalog)) AssetBundleManager.LoadAhead(bundle);
    }

    private IEnumerable<long> SkinIds => Context.Players.Select(Doubles.SkinOf).Where(id => id != 0).Distinct();
    private IEnumerable<UnitContext> AllUnits => Context.Players.SelectMany(player => player.Units);

    private IEnumerator CoVoiceCueLoad()
    {
        foreach (var name in (string[])[.. SkinIds.Select(FightUtil.SkinIdToVoiceCueSheet), "fight", "fight_vfx"])
        {
            var stream = GameData.ToCueSheetAssetBundlePath(name + ".awb");
            CueManager.RegisterWithFullPath(name, GameData.ToCueSheetAssetBundlePath(name + ".acb"), CueManager.ExistsFile(stream) ? stream : null);
            yield return null;
        }
    }

    private IEnumerator CoStateLoadGlint() => CoStateWaitLoadOperations(LoadAll(["glint/common", "glint/triggers"], AddTemplate));

    /// <summary>The effects of all cards in both decks. An "@" marks parts of a template.</summary>
    private IEnumerator CoStateLoadVfx() => CoStateWaitLoadOperations(LoadAll(CommandLoadCards.NeededEffects(Model!, AllUnits.Select(unit => unit.Id)), asset =>
    {
        if (!asset.Name.Contains('@')) AddTemplate(asset);
    }));

    private IEnumerator CoStateLoadSleeves() => CoStateWaitLoadOperations(LoadAll(Context.Settings!.Players.Select(side => side.ShownSleeveId).Distinct().Select(GameData.SleeveIdToAssetBundleName), asset =>
    {
        if (asset is Texture texture) Model!.Textures[texture.Name] = texture;
    }));

    private IEnumerator CoStateLoadScene() => CoLoadLayers(Preloaded);

    /// <summary>The layers stay hidden until they are opened.</summary>
    private IEnumerator CoLoadLayers(params string[] names)
    {
        // A fight that ends in the meantime drops this routine, but the screens still arrive.
        var loader = new SceneLoader([.. names.Select(name => new LoadScene(FightBundle, name) { Opened = () => TakeLayer(name) })]);
        while (!loader.IsDone) yield return null;
        if (loader.Error is { } error) Log.Error(error);
        loader.CleanUp();
    }

    private void TakeLayer(string scene)
    {
        var layer = LoadScene.FindLayer(scene);
        if (layer == null) return;
        layer.Initialize([Model]);
        GameHelper.SetActive(layer, false);
        Model!.LoadedLayers[layer.Name] = layer;
    }

    private IEnumerator CoStateLoadCards()
    {
        var kit = Model!.IllustKit;
        if (kit == null) yield break;
        foreach (var id in AllUnits.Select(unit => unit.Id).Distinct().Where(id => !kit.ContainsUnitId(id)))
        {
            var handle = kit.AllocHandleWithUnitId(id);
            Model.IllustHandles.Add(handle);
            kit.RequestCardTex(handle);
            if (GameData.IsSpUnitId(id)) kit.RequestGlintMat(handle);
        }

        while (kit.Tick()) yield return null;
    }

    private IEnumerator CoStateLoadEtc() => CoStateWaitLoadOperations([.. GetCharIllustOps(), .. GetSkinsForEmotionOps(), .. GetCommonVFXOps()]);

    private IEnumerable<LoadOperation> GetCharIllustOps() =>
        SkinIds.Select(id => LoadOne(GameData.FightSkinIdToSkinBuAssetBundleName(id), GameData.FightSkinIdToSkinBuAssetName(id), AddTemplate));

    /// <summary>Fighters with the same face get a copy each.</summary>
    private IEnumerable<LoadOperation> GetSkinsForEmotionOps() =>
        SkinIds.Where(id => GameData.FightSkinIdToAssetBundleName(id) != "").Select(id => LoadOne(GameData.FightSkinIdToAssetBundleName(id), GameData.FightSkinIdToFaceAssetName(id), template =>
        {
            foreach (var player in Context.Players.Where(player => Doubles.SkinOf(player) == id))
                if (player.Emotion is var emotion && emotion != null) emotion.SetSkin(World.Copy(template).Get<FacialSkin>());
        }));

    private IEnumerable<LoadOperation> GetCommonVFXOps() => LoadAll(["vfx/card"], asset =>
    {
        if (!Model!.ContainsPrefab(asset.Name)) AddTemplate(asset);
    });

    /// <summary>A load that failed is over, too: the log names its bundle.</summary>
    private static IEnumerator CoStateWaitLoadOperations(IEnumerable<LoadOperation> ops)
    {
        var all = ops.ToArray();
        while (!Array.TrueForAll(all, op => op.IsDone || op.HasError)) yield return null;
        foreach (var op in all) AssetBundleManager.ReleaseOperation(op);
    }

    private void AddTemplate(EngineObject asset)
    {
        if (asset is SceneObject template) Model!.AddPrefab(template);
    }

    private static IEnumerable<LoadOperation> LoadAll(IEnumerable<string> bundles, Action<EngineObject> take) =>
        [.. bundles.Select(bundle => Told(AssetBundleManager.LoadAllAssetsAsync(bundle), take))];

    private static LoadOperation LoadOne(string bundle, string name, Action<SceneObject> take) =>
        Told(AssetBundleManager.LoadAssetAsync<SceneObject>(bundle, name), asset => take((SceneObject)asset));

    private static LoadAssetOperation Told(LoadAssetOperation op, Action<EngineObject> take)
    {
        op.OnCompleted = done =>
        {
            foreach (var asset in done.GetAllAssets() ?? []) take(asset);
        };
        return op;
    }
}
