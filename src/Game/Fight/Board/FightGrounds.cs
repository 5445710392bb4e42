using Plinth.AssetBundles;

namespace Client.Scenes.Fight;

/// <summary>The grounds that both players have chosen, behind the board. The turn player's comes to the front.</summary>
public sealed class FightGrounds : TaskNode, IModelReceptor<ModelFight>
{
    /// <summary>The grounds' ids, and what moves at the table's edges on each.</summary>
    [Scene] public long[] Ids = [];
    [Scene] public ParticleFile?[] Files = [];
    /// <summary>The left and the right one, for each player.</summary>
    [Scene] public Emitter[] Edges = [];
    private readonly LoadAssetOperation?[] _loading = new LoadAssetOperation?[2];
    private ModelFight? _model;
    private int _shown = -1;

    public void SetModel(ModelFight? model)
    {
        Release();
        (_model, _shown) = (model, -1);
        for (var i = 0; i < _loading.Length && model != null; i++)
        {
            var id = model.Context.Players[i].Settings?.BgId ?? 0;
            if (id != 0) _loading[i] = AssetBundleManager.LoadAssetAsync<Material>(GameData.FightBgIdToFightBgAssetBundleName(id), GameData.FightBgIdToFightBgAssetName(id));
        }
    }

    public override int OnUpdate(float dt)
    {
        if (_model?.MainLayerContext == null) return 0;
        for (var i = 0; i < _loading.Length; i++)
            if (_loading[i] is { } load && (load.IsDone || load.HasError)) Take(i, load);

        var turn = _model.Context.TurnPlayer.Index;
        if (_shown < 0) _model.InitShowFightBg(turn);
        else if (_shown != turn) _model.ChangeFightBg(turn);
        if (_shown != turn) MoveEdges(turn);
        _shown = turn;
        return 0;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Release();
    }

    /// <summary>Whatever is still flying there finishes its way while the other ground comes to life.</summary>
    private void MoveEdges(int player)
    {
        var file = Files.SafeGetElementAt(Array.IndexOf(Ids, _model!.Context.Players[player].Settings?.BgId ?? 0));
        foreach (var (i, edge) in Edges.Index())
        {
            if (i / 2 != player) edge.Stop();
            else
            {
                if (edge.File != file) edge.File = file;
                edge.Play();
            }
        }
    }

    private void Take(int player, LoadAssetOperation load)
    {
        if (!load.HasError) _model!.MainLayerContext!.Players[player].SetFightBg(load.GetAsset<Material>());
        AssetBundleManager.ReleaseOperation(load);
        _loading[player] = null;
    }

    private void Release()
    {
        for (var i = 0; i < _loading.Length; i++)
        {
            if (_loading[i] != null) AssetBundleManager.RejectLoadOperation(_loading[i]!);
            _loading[i] = null;
        }
    }
}
