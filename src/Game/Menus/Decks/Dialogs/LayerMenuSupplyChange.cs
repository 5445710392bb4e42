using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuSupplyChangeButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuSupplyChangeButtonId { None, Skin, Sleeve, FightBG, Cancel, OK }

/// <summary>Chooses what the deck wears. Fighters, sleeves and grounds have a drawer each.</summary>
public sealed class LayerMenuSupplyChange : LayerMenuButtonsDialog<LayerMenuSupplyChangeButtonId>
{
    /// <summary>The drawers, by <see cref="SupplyCategory"/>.</summary>
    [Scene] private Button[] _tabs = [];
    [Scene] private CircularViewerColumns? _viewer;

    private SupplyCategory _currentSelectedCategory = SupplyCategory.Max;
    private int[] _defaultSelectedIndexes = [];

    public SupplyChangeArgv Handle { get; private set; } = null!;

    public static Answer Open(StateStack s, IOpener from, SupplyChangeArgv supplies) =>
        WayIn.Dialog<LayerMenuSupplyChange>(s, from, new("Menus_SupplyChange", "Menus_DeckOperationDialog"), supplies);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (SupplyChangeArgv)argv![2]!;
        _defaultSelectedIndexes = [.. Handle.SelectedIndexes];
        ChangeCategory_(Handle.DefaultSelectedSupplyCategory);
        CloseId = DialogButtonId.Button1;
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
        _currentSelectedCategory = SupplyCategory.Max;
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _viewer!.Tick();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_viewer!.IsSelected && _viewer.GetRecordAt(_viewer.SelectedIndex) is SupplyRecord chosen) Choose(s, chosen);
        switch (Clicked.Id)
        {
            case ButtonId.Skin or ButtonId.Sleeve or ButtonId.FightBG:
                SoundManager.PlayCommon("select");
                ChangeCategory_((SupplyCategory)(Clicked.Id - ButtonId.Skin));
                break;
            case ButtonId.Cancel:
                SoundManager.PlayCommon("cancel");
                _defaultSelectedIndexes.CopyTo(Handle.SelectedIndexes, 0);
                Close(s);
                break;
            case ButtonId.OK:
                SoundManager.PlayCommon("decide_small");
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void ChangeCategory_(SupplyCategory category)
    {
        if (category == _currentSelectedCategory) return;
        _currentSelectedCategory = category;
        foreach (var (i, tab) in _tabs.Index()) tab.Selected = i == (int)category;
        var (ids, worn, chosen) = (Handle.Ids[(int)category], _defaultSelectedIndexes[(int)category], Handle.SelectedIndexes[(int)category]);
        _viewer!.SetRecords(ids.Select((id, i) => new SupplyRecord(category, id, Handle.ItemKit, i == worn, i != worn
            && !GameData.ContainsLookedSupplyId(category, id))));
        (_viewer.GetRecordAt(chosen) as SupplyRecord)?.SetActive(true);
        SetLookedCurrentSelectSupply_();
    }

    /// <summary>Marks the drawer's supplies as seen: they are new only the first time.</summary>
    private void SetLookedCurrentSelectSupply_()
    {
        foreach (var id in Handle.Ids[(int)_currentSelectedCategory]) GameData.SetLookedSupplyId(_currentSelectedCategory, id);
    }

    /// <summary>A tap chooses a supply, the magnifying glass shows it large.</summary>
    private void Choose(StateStack s, SupplyRecord chosen)
    {
        SoundManager.PlayCommon("select");
        if (chosen.Entity is not SupplyEntity { WantsDetail: true } entity)
        {
            Handle.SetSelected(chosen.Category, chosen.Id);
            foreach (var record in _viewer!.Records.OfType<SupplyRecord>()) record.SetActive(record == chosen);
            return;
        }

        entity.WantsDetail = false;
        if (chosen.Category == SupplyCategory.FightBG) LayerMenuFightBGDetail.Open(s, this, chosen.Id);
        else LayerMenuSupplyDetail.Open(
            s, this, new((int)(chosen.Category == SupplyCategory.Sleeve ? gv.ItemType.Sleeve : gv.ItemType.FightSkin), chosen.Id, 1), isBlack: true);
    }
}
