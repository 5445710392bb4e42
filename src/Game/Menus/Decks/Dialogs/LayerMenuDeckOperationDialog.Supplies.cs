using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What the deck wears.</summary>
public sealed partial class LayerMenuDeckOperationDialog
{
    /// <summary>What the deck wears, by <see cref="SupplyCategory"/>.</summary>
    [Scene] private UIItemThumbnail[] _supplyThumbnails = [];
    /// <summary>Each marks a drawer that holds something the player hasn't seen yet. What the deck wears is no news.</summary>
    [Scene] private SceneObject[] _newSupplyBadges = [];

    /// <summary>The drawers also hold what the player doesn't own.</summary>
    private bool _listsAllSupplies;

    private SupplyChangeArgv Supplies => Handle.SupplyChangeArgv!;

    /// <summary>Opens the supplies at the drawer that was tapped.</summary>
    [SceneCall]
    private void OnSupply(SupplyCategory category)
    {
        Supplies.SetDefaultSelectedCategory(category);
        Clicked.Take(LayerMenuDeckOperationDialogButtonId.SupplyChange, Interactable);
    }

    private void ListSupplies()
    {
        var (own, all) = (gv.Instance, _listsAllSupplies);
        var skins = all ? GameData.FightSkinTable?.Records.Select(skin => skin.Id) : own?.UserFightSkinList?.Select(skin => skin.FightSkinId);
        var sleeves = all ? GameData.SleeveTable?.Records.Select(sleeve => sleeve.Id) : own?.UserSleeveList?.Select(sleeve => sleeve.SleeveId);
        var grounds = all ? GameData.FightBgTable?.Records.Select(ground => ground.Id) : own?.UserFightBGList?.Select(ground => ground.FightBGId);
        List(SupplyCategory.Skin, Deck.SkinId, Handle.IsLocal ? [] : skins?.Where(skin => GameData.SuitsClan(skin, Deck.ClanId)));
        List(SupplyCategory.Sleeve, Deck.SleeveId, sleeves);
        List(SupplyCategory.FightBG, Deck.FightBgId, grounds);
    }

    /// <summary>Fills a drawer. What the deck wears can always be chosen again.</summary>
    private void List(SupplyCategory category, long worn, IEnumerable<long>? owned)
    {
        long[] ids = [.. owned ?? []];
        Supplies.SetIds(category, ids.Contains(worn) ? ids : [worn, .. ids]);
        Supplies.SetSelected(category, worn);
    }

    private void ShowSupplies()
    {
        long[] worn = [Deck.SkinId, Deck.SleeveId, Deck.FightBgId];
        foreach (var (i, thumbnail) in _supplyThumbnails.Index()) thumbnail.Setup(worn[i], Handle.ItemKit);
        var news = !Handle.IsLocal && GameData.GetNotLookedSupplyCount(Deck.ClanId) > 0;
        foreach (var (i, badge) in _newSupplyBadges.Index()) GameHelper.SetActive(badge, news
            && Supplies.Ids[i].Any(id => id != worn[i] && !GameData.ContainsLookedSupplyId((SupplyCategory)i, id)));
    }

    private IEnumerator CoUpdateSupply(StateStack s)
    {
        if (Handle.IsLocal)
        {
            Ask(s, "CARDMENU_NOTCUSTOMIZE");
            yield return null;
        }
        else
        {
            SoundManager.PlayCommon("select");
            LayerMenuSupplyChange.Open(s, this, Supplies);
            yield return null;
        }

        var (skin, sleeve, ground) = (Supplies.SelectedSkinId, Supplies.SelectedSleeveId, Supplies.SelectedFightBgId);
        if ((skin, sleeve, ground) != (Deck.SkinId, Deck.SleeveId, Deck.FightBgId))
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateUpdateSupply(level, Deck, skin, sleeve, ground));
            if (s.Error == 0 && GameData.Answer<UpdateDeckResponse>()?.UserDeck is { } dressed)
            {
                Handle.SetDeck(new ModelDeck(dressed));
                ShowDeck();
            }
        }

        // A choice that was refused is taken back.
        ListSupplies();
        ShowSupplies();
        Result!.ResetResult();
    }
}
