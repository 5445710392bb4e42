using Client.DataModel.Tables;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The player's emblems. Those of cards can be filtered by clan, even before the player has them.</summary>
public sealed class LayerHomeProfileChangeEmblems : LayerHomeProfileChoice
{
    private const int Normal = 0, Premium = 1;

    [Scene] private EmblemFigure? _now;
    [Scene] private Dropdown? _clan;
    /// <summary>The filters, which only emblems of cards have.</summary>
    [Scene] private SceneObject? _filters;
    [Scene] private Toggle? _missing;

    /// <summary>The clans in the order of the filter's lines; the first line is for all.</summary>
    private long[] _clans = [0];

    protected override gv.ConfigKind Kind => gv.ConfigKind.Emblem;
    protected override long Worn => gv.Instance?.My?.Emblem ?? 0;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeProfileChangeEmblems>(s, from, "Home_ProfileChangeEmblems");

    public override void Initialize(object?[]? argv)
    {
        var clans = (GameData.ClanDataTable?.Records ?? []).SkipLast(1).Where(clan => Periods.Date(clan.StartDate) <= Director.CurrentTime).ToArray();
        _clans = [0, .. clans.Select(clan => clan.Id)];
        _clan?.Options = [GameData.GetLocalizedText("HOME_PROFILE_ALL_CLANS"), .. clans.Select(clan => GameData.ClanIdToClanName(clan.Id))];
        _clan?.Value = 0;
        _missing?.Value = false;
        base.Initialize(argv);
    }

    public static OpenEmblemRecord? ConditionOf(long emblem) => GameData.OpenEmblemTable?.Records.Find(condition => condition.EmblemId == emblem);

    protected override IEnumerable<ProfileThing> Things()
    {
        GameHelper.SetActive(_filters, !IsSecondTab);
        var clan = IsSecondTab ? 0 : _clans[_clan?.Value ?? 0];
        var owned = gv.Instance?.UserEmblemList?.Select(emblem => emblem.EmblemId).ToHashSet() ?? [];
        return from emblem in GameData.EmblemTable?.Records ?? []
               where emblem.EmblemKind == (IsSecondTab ? Premium : Normal) && Periods.Date(emblem.StartDate) <= Director.CurrentTime
               where clan == 0 || ConditionOf(emblem.Id)?.ClanId == clan
               let isOwned = owned.Contains(emblem.Id)
               where isOwned || (!IsSecondTab && _missing?.Value == true)
               // With this filter the player is looking for missing emblems, so they come first.
               orderby isOwned, emblem.Id
               select new ProfileThing(emblem.Id, GameData.EmblemSpriteName(emblem.Id), isOwned, emblem.Id == Worn, Model!.SpritePool);
    }

    protected override string NameOf(long id) => GameData.GetEmblemName(id);
    protected override void ShowNow(long id) => _now?.Show(id);

    protected override void PushStateExplain(StateStack s, long id)
    {
        if (ConditionOf(id) is not { } condition) return;
        LayerHomeProfileEmblemOpenCondition.Open(s, this, condition);
        MenuStateDelegates.PushStateCardLoader(s, new ModelCard(condition.CardId, 0, 1, false, true), Model!.GetIllustKit());
    }

    [SceneCall]
    private void OnFilterChanged()
    {
        if (!Interactable) return;
        SoundManager.PlayCommon("select");
        ShowList();
    }
}
