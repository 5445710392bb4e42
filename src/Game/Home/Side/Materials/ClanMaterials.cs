using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A clan's materials, the common ones first. Without a clan: those that work for every card.</summary>
public sealed class ClanMaterialsRecord(long clanId, MaterialRecord[] materials, ItemKit? kit, Action<long> callback) : CircularRecordMenu
{
    public long ClanId { get; } = clanId;
    public MaterialRecord[] Materials { get; } = materials;
    public ItemKit? ItemKit { get; } = kit;
    /// <summary>Receives the material that was tapped.</summary>
    public Action<long> Callback { get; } = callback;

    /// <summary>The clans' materials, nation by nation. A clan is shown while they are handed out, and as long as the player has one of its cards.</summary>
    public static ClanMaterialsRecord[] All(ItemKit? kit, Action<long> callback) =>
    [
        .. from material in GameData.MaterialTable?.Records ?? []
           group material by material.ClanId into clan
           where clan.Key == 0 || ClanHelper.HasClanCard(GameData.ClanDataTable?[clan.Key])
               || clan.Any(material => Periods.Runs(material.StartDate, material.EndDate, Director.CurrentTime))
           orderby clan.First().NationId, clan.Key
           select new ClanMaterialsRecord(clan.Key, [.. clan.OrderBy(material => material.Rarity)], kit, callback),
    ];
}

public sealed class UIClanMaterialInfo : CircularEntityMenu
{
    [Scene] private Label? _name;
    /// <summary>A place for each material.</summary>
    [Scene] private UIItemThumbnail[] _things = [];
    [Scene] private Label[] _counts = [];
    /// <summary>Pictures named after their clan's number.</summary>
    [Scene] private Transform? _places;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ClanMaterialsRecord clan) return;
        _name?.Text = clan.ClanId == 0 ? GameData.GetLocalizedText("HOME_MATERIALLIST_COMMON") : GameData.ClanIdToClanName(clan.ClanId);
        foreach (var place in _places!) GameHelper.SetActive(place, place.Name == $"{clan.ClanId}");
        for (var i = 0; i < _things.Length; i++)
        {
            var material = clan.Materials.ElementAtOrDefault(i);
            GameHelper.SetActive(_things[i], material != null);
            GameHelper.SetActive(_counts[i], material != null);
            if (material == null) continue;
            _things[i].Setup((int)gv.ItemType.Material, material.Id, clan.ItemKit, () => clan.Callback(material.Id));
            _counts[i].Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", MaterialHelper.GetPossessedCount(material.Id));
        }
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var thing in _things) thing.Reset();
    }
}
