using Nexa;

namespace Server.Request;

/// <summary>Packs, exchanges and gems.</summary>
public static partial class WebAPI
{
    public static BuyGemCompleteResponse parseGvBuyGemCompleteResponse(BuyGemCompleteResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.updateDailyPass(response.IsActiveDailyPass, response.DailyPassLimitDate);
    });
}
