namespace Client.Scenes.Menus;

/// <summary>Where to get more coins. The screen that opened this one goes there.</summary>
public sealed partial class LayerMenuExchange
{
    /// <summary>The way to more of the present currency. Null if it comes by itself, or if its event isn't running.</summary>
    private MenuTransitionData? Way()
    {
        var icon = GameData.CategoryIconTable?.Records.Find(row => row.CategoryId == CurrentSelectedCategoryId);
        if (icon is not { TransitionType: (long)TransitionHelper.TransitionType.Transition }) return null;
        var way = TransitionHelper.CreateMenuTransitionData(icon.TransitionScenes01, icon.TransitionScenes02, icon.Params01, icon.Params02);
        return way?.MenuScene switch
        {
            MenuScenes.ClanEvent when !EventHelper.IsOpenedClanEvent => null,
            MenuScenes.SeasonEvent when !EventHelper.IsOpenedSeasonEvent => null,
            MenuScenes.ElementalEvent when !EventHelper.IsOpenedElementalEvent => null,
            _ => way,
        };
    }

    private IEnumerator StateHowToGetItem_(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, $"EXCHANGE_HOWTOGETITEM_CATEGORY{CurrentSelectedCategoryId}", isSeAllDecision: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button1) yield break;
        var way = Way();
        if (way?.MenuScene is MenuScenes.ClanEvent or MenuScenes.SeasonEvent or MenuScenes.ElementalEvent && !IsEventOpen(s)) yield break;
        Model!.MenuTransitionData = way;
        PushStateClose(s);
    }
}
