using Client.DataModel.Tables;
using Client.Scripts;
using Plinth.AssetBundles;

namespace Client.Scenes.Fight;

/// <summary>Loads pictures and effects of cards before they are shown. Always part of another command.</summary>
public sealed class CommandLoadCards : CommandBase
{
    public long[] UnitIds = [];

    public CommandLoadCards() { }
    public CommandLoadCards(long[] unitIds) => UnitIds = unitIds;

    public override CommandId Id => CommandId.LoadCards;

    protected override void Fields(IForm f) => f.Longs("UnitIds", ref UnitIds);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var ids = UnitIds.Distinct().ToArray();
        if (ids.Length == 0) yield break;
        if (model.IllustKit is var kit && kit != null)
        {
            foreach (var id in ids) RequestPictures(model, kit, id);
            yield return Wait.Until(this, "card pictures", () => !kit.Tick());
        }

        var loads = NeededEffects(model, ids).Select(bundle => AssetBundleManager.LoadAllAssetsAsync(bundle)).ToArray();
        yield return Wait.Until(this, "card effects", () => Array.TrueForAll(loads, load => load.IsDone || load.HasError));
        foreach (var load in loads)
        {
            // An "@" marks parts of a template.
            foreach (var template in (load.GetAllAssets() ?? []).OfType<SceneObject>())
                if (!template.Name.Contains('@')) model.AddPrefab(template);
            AssetBundleManager.ReleaseOperation(load);
        }
    }

    private static void RequestPictures(ModelFight model, IllustKit kit, long unitId)
    {
        var handle = kit.AllocHandleWithUnitId(unitId);
        model.IllustHandles.Add(handle);
        kit.RequestCardTex(handle);
        if (GameData.IsSpUnitId(unitId)) kit.RequestGlintMat(handle);
        kit.RequestBodyTex(handle);
    }

    /// <summary>The bundles of attack and ability effects that the board doesn't have yet. Attack effects up to 100 are always there.</summary>
    internal static IEnumerable<string> NeededEffects(ModelFight model, IEnumerable<long> unitIds)
    {
        var units = unitIds.Distinct().Select(id => GameData.UnitTable?[id]).OfType<UnitRecord>().ToArray();
        var attacks = units.Select(unit => unit.EffectId).Where(id => id > 100 && !model.ContainsPrefab(VFXHelper.ToAttackVFXAssetName(id)))
            .Select(VFXHelper.ToAttackVFXAssetBundleName);
        var abilities = units.Where(unit => new UnitVFXContext(unit.Id).GetAllAbilityVFXNames() is { Length: > 0 } names && !names.Any(model.ContainsPrefab))
            .SelectMany(unit => unit.AbilityVFXIds).Where(id => id != 0).Select(VFXHelper.ToAbilityVFXAssetBundleName);
        return attacks.Concat(abilities).Where(AssetBundleManager.ContainsInManifest).Distinct();
    }

    public override string ToString() => $"{base.ToString()}, units:{ArrayToString(UnitIds)}";
}
