namespace Client.Scenes.Menus;

/// <summary>Old tickets are exchanged for new ones automatically, as soon as the player comes in.</summary>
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
            // If the server refuses, the tickets stay as they are.
            if (s.Error != 0) continue;
            SetChangePageUI();
            MenuStateDelegates.PushStateShowDialog(
                s, this, "OPENPACK_EXCHANGE_TICKET", [exchange.BeforModelItem.Name, count * exchange.UseMaterialCount, exchange.AfterModelItem.Name, count]);
            yield return null;
        }
    }
}
