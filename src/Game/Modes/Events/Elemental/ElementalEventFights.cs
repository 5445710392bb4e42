using Nexa;

namespace Client.Scenes.Menus.ElementalEvent;

public sealed class LayerElementalEventSelectFight : LayerEventFightList;

public sealed class LayerElementalEventFightDatail : LayerEventFightDetail
{
    protected override ErrorCode AlreadyFinished => ErrorCode.Already_Finished_Season;
}

public sealed class LayerElementalEventQuickFightCount : LayerEventFightCount
{
    protected override int MaxFightCount => 999;
}
