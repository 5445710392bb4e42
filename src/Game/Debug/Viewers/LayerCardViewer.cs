using Client.Scenes.Fight;
using Plinth.AssetBundles;

namespace Client.Scenes.DebugMenu;

/// <summary>The pictures of all cards, Fold by Fold. Tapping one shows its details and plays its great moments.</summary>
public sealed class LayerCardViewer : LayerViewer
{
    private const string Bundles = "units/card";

    private static readonly Dictionary<ViewerButtonId, LayerCutin.Order> Cutins = new()
    {
        [ViewerButtonId.RideCutIn] = LayerCutin.Order.Ride,
        [ViewerButtonId.AnimationRideCutIn] = LayerCutin.Order.AnimationRide,
        [ViewerButtonId.SentinelCutIn] = LayerCutin.Order.Sentinel,
        [ViewerButtonId.Damage6CutIn] = LayerCutin.Order.Damege_6,
    };

    [Scene] private CardViewer? _viewer;
    /// <summary>Counts the Folds from 1.</summary>
    [Scene] private Slider? _clanSlider;
    [Scene] private Label? _clanNumber, _cardIDText, _cardNameText, _cardConditionText, _flavorText, _illustratorText;
    [Scene] private SceneObject? _pickupNode, _cardCondition;
    [Scene] private RawImage? _cardIllust;

    public int CurrentClanNumber { get; private set; }

    public override void Reset()
    {
        base.Reset();
        CurrentClanNumber = 0;
        GameHelper.SetActive(_pickupNode, false);
    }

    protected override void LetGo()
    {
        _viewer?.ClearRecords();
        base.LetGo();
    }

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        _clanSlider!.Max = GameData.ClanDataTable?.Records.Count ?? 1;
        return base.SqStateInit_(s);
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        var request = (int)MathF.Round(_clanSlider!.Value);
        if (Clicked.Id == ViewerButtonId.Exit) PullLayer();
        else if (request != CurrentClanNumber)
        {
            CurrentClanNumber = request;
            s.Push(CoStateCardLoaderUseLoadOneAsset_(request));
        }
        else if (_viewer!.Selected != null) s.Push(CoPickup(s));
        else _viewer.Tick();
        return StateStackResult.Yield;
    }

    private IEnumerator CoStateCardLoaderUseLoadOneAsset_(int clanNumber)
    {
        LetGo();
        if (GameData.ClanDataTable?.Records.ElementAtOrDefault(clanNumber - 1) is not { } clan) yield break;
        _clanNumber!.Text = GameData.ClanIdToClanName(clan.Id);
        var prefix = $"{Bundles}{clan.Id:D2}";
        List<Texture> textures = [];
        yield return CoLoad(AssetBundleManager.GetAllAssetBundleNames().Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).Select(name =>
        {
            var unitId = long.Parse(name[Bundles.Length..].Replace("/", ""), System.Globalization.CultureInfo.InvariantCulture) * 10 + 1;
            return AssetBundleManager.LoadAssetAsync<Texture>(name, GameData.UnitIdToCardTextureName(unitId));
        }), texture => textures.Add((Texture)texture));
        _viewer!.SetTextures(textures.OrderBy(texture => texture.Name, StringComparer.Ordinal));
    }

    private IEnumerator CoPickup(StateStack s)
    {
        var card = _viewer!.Selected!;
        Tell(card);
        GameHelper.SetActive(_cardCondition, false);
        GameHelper.SetActive(_pickupNode, true);
        do
        {
            yield return null;
            if (Clicked.Id == ViewerButtonId.Ability) GameHelper.SetActive(_cardCondition, !_cardCondition!.Active);
            else if (Cutins.TryGetValue(Clicked.Id, out var order)) DebugCutInViewer.Open(s, this, card.UnitId, order);
        }
        while (Clicked.Id is not (ViewerButtonId.Back or ViewerButtonId.Exit));
        _viewer.ResetSelectedTexture();
        GameHelper.SetActive(_pickupNode, false);
    }

    private void Tell(CardRecord card)
    {
        var id = card.UnitId;
        _cardIllust!.Texture = card.Texture;
        (_cardIDText!.Text, _cardNameText!.Text) = ($"{id}", GameData.UnitIdToUnitName(id, appendSp: false));
        _cardConditionText!.Text = GameData.GetAbilitiesText(GameData.UnitTable?[id]?.AbilityIds ?? [0], ignoreColorTag: true);
        (_flavorText!.Text, _illustratorText!.Text) = (GameData.UnitIdToFlavorText(id), GameData.UnitIdToIllustrator(id));
    }
}
