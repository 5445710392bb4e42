namespace Client.Scenes.Menus;

/// <summary>Old tickets become new ones by themselves, as soon as their holder comes in.</summary>
public sealed partial class LayerOpenPackTop
{
    private StateStackResult StatePackTicketExchange_(StateStack s)
    {
        const int Look = 0, Ask = 10, Asked = 11, Answered = 12, Tell = 20;
        var rows = GameData.PackTicketExchangeTable?.Records ?? [];
        switch (s.Phase)
        {
            case Look:
                s.Phase = Ask;
                s.Extra = null;
                for (; s.Index < rows.Count && s.Extra == null; s.Index++)
                    if (new ModelTicketExchange(rows[s.Index]) is { CanExchange: true } exchange) s.Extra = exchange;
                if (s.Extra == null) s.Pull();
                break;
            case Ask:
                var wanted = (ModelTicketExchange)s.Extra!;
                (s.Phase, s.Count) = (Asked, wanted.MaxExchangeCount);
                SharedStateDelegates.PushStateRequestExchangePackTicketApi(s, wanted.PackTicketExchangeRecord.Id, wanted.MaxExchangeCount);
                break;
            case Asked:
                s.Phase = Answered;
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case Answered:
                // What the server refuses is left alone: the next row, not the same one for ever.
                s.Phase = s.Error == 0 ? Tell : Look;
                if (s.Error == 0) SetChangePageUI();
                break;
            case Tell:
                s.Phase = Look;
                var (done, count) = ((ModelTicketExchange)s.Extra!, s.Count);
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "OPENPACK_EXCHANGE_TICKET", [done.BeforModelItem.Name, count * done.UseMaterialCount, done.AfterModelItem.Name, count]);
                break;
        }

        return StateStackResult.Yield;
    }
}
