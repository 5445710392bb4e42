namespace Client.Scenes.Menus;

/// <summary>Old tickets become new ones by themselves, as soon as their holder comes in.</summary>
public sealed partial class LayerOpenPackTop
{
    private IEnumerator StatePackTicketExchange_(StateStack s)
    {
        foreach (var row in GameData.PackTicketExchangeTable?.Records ?? [])
        {
            var exchange = new ModelTicketExchange(row);
            var count = exchange.MaxExchangeCount;
            if (count < 1) continue;
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestExchangePackTicketApi(level, row.Id, count));
            // What the server refuses is left alone.
            if (s.Error != 0) continue;
            SetChangePageUI();
            MenuStateDelegates.PushStateShowDialog(
                s, this, "OPENPACK_EXCHANGE_TICKET", [exchange.BeforModelItem.Name, count * exchange.UseMaterialCount, exchange.AfterModelItem.Name, count]);
            yield return null;
        }
    }
}
