using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The player's titles. Those of events are shown only to players who have them.</summary>
public sealed class LayerHomeProfileChangeHonours : LayerHomeProfileChoice
{
    /// <summary>The tab on which a title appears, according to the tables.</summary>
    public enum TitleNameKind { Normal, Event }

    [Scene] private Image? _now;
    [Scene] private Atlas? _honoursAtlas;

    protected override gv.ConfigKind Kind => gv.ConfigKind.Title;
    protected override long Worn => gv.Instance?.My?.Title ?? 0;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeProfileChangeHonours>(s, from, "Home_ProfileChangeHonours");

    protected override IEnumerable<ProfileThing> Things()
    {
        var tab = IsSecondTab ? TitleNameKind.Event : TitleNameKind.Normal;
        var owned = gv.Instance?.UserTitleList?.Select(title => title.TitleId).ToHashSet() ?? [];
        return from title in GameData.TitleNameTable?.Records ?? []
               where title.TitleNameKind == (int)tab && Periods.Runs(title.StartDate, title.EndDate, Director.CurrentTime)
               let isOwned = owned.Contains(title.Id)
               where isOwned || tab == TitleNameKind.Normal
               orderby !isOwned, title.Id
               select new ProfileThing(title.Id, GameData.HonourSpriteName(title.Id), isOwned, title.Id == Worn, Model!.SpritePool);
    }

    protected override string NameOf(long id) => GameData.TitleNameTable?[id] is { } title ? GameData.GetLocalizedText(title.DescId) : "";

    protected override void ShowNow(long id) => _now?.Sprite = Model!.SpritePool.GetSpriteFromAtlas(GameData.HonourSpriteName(id), _honoursAtlas);

    protected override void PushStateExplain(StateStack s, long id) =>
        MenuStateDelegates.PushStateShowOpenTitleDetail(s, this, GameData.TitleNameTable![id]!, isBlack: false);
}
