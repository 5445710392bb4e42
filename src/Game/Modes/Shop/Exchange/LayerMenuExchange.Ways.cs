namespace Client.Scenes.Menus;

/// <summary>Where more coins are. Whoever opened this screen goes there.</summary>
public sealed partial class LayerMenuExchange
{
    /// <summary>None for what comes by itself, and while its event isn't held.</summary>
    private MenuTransitionData? Way()
    {
        if (GameData.CategoryIconTable?.Records.Find(row => row.CategoryId == CurrentSelectedCategoryId) is not { TransitionType: (long)TransitionHelper.TransitionType.Transition } icon) return null;
        var way = TransitionHelper.CreateMenuTransitionData(icon.TransitionScenes01, icon.TransitionScenes02, icon.Params01, icon.Params02);
        return way?.MenuScene switch
        {
            MenuScenes.ClanEvent when !EventHelper.IsOpenedClanEvent => null,
            MenuScenes.SeasonEvent when !EventHelper.IsOpenedSeasonEvent => null,
            MenuScenes.ElementalEvent when !EventHelper.IsOpenedElementalEvent => null,
            _ => way,
        };
    }

    private StateStackResult StateHowToGetItem_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, Model!, $"EXCHANGE_HOWTOGETITEM_CATEGORY{CurrentSelectedCategoryId}", null, isSeAllDecision: true);
            return StateStackResult.Yield;
        }

        s.Pull();
        if (Model!.ResultDialogButtonId != DialogButtonId.Button1) return StateStackResult.Yield;
        var way = Way();
        if (way?.MenuScene is MenuScenes.ClanEvent or MenuScenes.SeasonEvent or MenuScenes.ElementalEvent && !IsEventOpen(s)) return StateStackResult.Yield;
        Model.MenuTransitionData = way;
        PushStateClose(s);
        return StateStackResult.Yield;
    }
}
