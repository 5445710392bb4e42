using Plinth.AssetBundles;

namespace Client.Scenes.Fight.AI;

/// <summary>Loads templates from bundles.</summary>
public sealed partial class AIManager
{
    public void PushStateLoadPhaseAI(StateStack stack, FightContext context) => stack.Push(LoadPhaseAI(context));
    public void PushStateLoadDefaultAbilityAI(StateStack stack) => stack.Push(LoadAbilityAI([DefaultAbilityAI]));

    /// <summary>For all cards of the fight. Minds of abilities that are granted later are loaded when first needed.</summary>
    public void PushStateLoadAbilityAI(StateStack stack, FightContext context) => stack.Push(LoadAbilityAI(context));

    private IEnumerator LoadPhaseAI(FightContext context)
    {
        if (!context.ShouldAI) yield break;
        yield return Load(AssetBundleNameOfPhaseAI, context.Players.Select(player => NameOf(context, player.Index)).Where(name => name != "").Append(DefaultPhaseAI));
        CreatePhaseAI(context);
        // The player is looking at a loading screen now; later, each mind would cost the fight some frames.
        yield return LoadAbilityAI(context);
    }

    private IEnumerator LoadAbilityAI(FightContext context)
    {
        var ids = context.Players.SelectMany(player => player.Units).SelectMany(unit => unit.GetAbilityIds()).Where(id => id != 0).Distinct();
        return LoadAbilityAI([.. ids.Select(GameData.AbilityIdToAbilityAIAssetName), DefaultAbilityAI]);
    }

    private IEnumerator LoadAbilityAI(string[] names)
    {
        yield return Load(AssetBundleNameOfAbilityAI, names);
        var common = ObjectPool.GetPrefab(DefaultAbilityAI);
        if (common == null) yield break;
        foreach (var name in names.Where(name => !ObjectPool.ContainsPrefab(name))) ObjectPool.AddPrefab(common, name);
    }

    private IEnumerator Load(string bundle, IEnumerable<string> names)
    {
        foreach (var name in names.Where(name => Texts.ContainsKey(name) && !ObjectPool.ContainsPrefab(name)))
            ObjectPool.AddPrefab(MindTemplate.Make(name, Texts[name]), name);
        // Without a manifest there are only the minds that tools supply.
        if (!AssetBundleManager.IsReady) yield break;
        LoadAssetOperation[] loads = [.. names.Distinct().Where(name => !ObjectPool.ContainsPrefab(name)).Select(name =>
        {
            var load = AssetBundleManager.LoadAssetAsync<SceneObject>(bundle, name);
            load.OnCompleted = done =>
            {
                var template = done.GetAsset<SceneObject>();
                if (template != null) ObjectPool.AddPrefab(template, name);
            };
            return load;
        })];
        if (loads.Length == 0) yield break;
        do yield return null;
        while (Array.Exists(loads, load => !load.IsDone && !load.HasError));
        foreach (var load in loads)
        {
            if (load.HasError) Log.Warn($"A mind can't be loaded from '{bundle}': {load.ErrorMessage}");
            AssetBundleManager.ReleaseOperation(load);
        }
    }
}
