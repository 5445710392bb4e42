using System.Globalization;
using Server.Common;

namespace Slack;

/// <summary>Reports of developers begin with who met what, when and where.</summary>
public static class SlackUtility
{
    private static readonly string Line = new('-', 40);

    public static string MakeHeader()
    {
        var user = gv.Instance?.My is { } my ? $"{my.Name} (id : {my.Id})" : Environment.UserName;
        return $"{Line}\n【Date】{Clock.Now.ToString("yyyy/MM/dd hh:mm:ss", CultureInfo.InvariantCulture)}\n【User】{user}\n【Device】{Environment.MachineName} (model : {Device.Model})\n{Line}\n";
    }
}
