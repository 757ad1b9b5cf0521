namespace Velmora.Net;

/// <summary>Lets a server verify a client's device token with the app-information service. Calls block.</summary>
public static class ZURAdminChecker
{
    const string AppCode = "Velmora", PublishCode = "na";
    const float TimeLimit = 10;

    /// <summary>The service's address in each zone. A token can only select one of these, no other host.</summary>
    public static IReadOnlyDictionary<string, string> Zones { get; } =
        new Dictionary<string, string> { [""] = "local://appinfo/" };

    public static PacketError VerifyToken(string zoneCode, string deviceID, string? token)
    {
        if (token is not { Length: >= 3 })
        {
            Debug.LogError("VerifyToken parameter error : ");
            return PacketError.BadRequest;
        }
        if (!Zones.TryGetValue(token[2] == '|' ? token[..2] : "", out var service)) return PacketError.BadRequest;
        var answer = CallRestAPI(service + "Service/CheckDeviceToken",
            [
                ("AppCode", AppCode), ("PublishCode", PublishCode), ("ZoneCode", zoneCode),
                ("DeviceID", deviceID), ("DeviceToken", token),
            ]);
        if (string.IsNullOrWhiteSpace(answer)) return PacketError.HttpError;
        if (answer.Equals("true", StringComparison.OrdinalIgnoreCase)) return PacketError.Ok;
        Debug.LogError("VerifyToken fail : " + service);
        return PacketError.BadRequest;
    }

    /// <returns>"" when there was no answer.</returns>
    public static string CallRestAPI(string address, IReadOnlyList<(string, string)> parameters)
    {
        var request = new WebRequest(ZURAdmin._BuildGetUri(address, parameters))
        {
            TimeLimit = TimeLimit,
            Headers = { ["Accept"] = "application/json" },
        }.Send().Complete();
        if (request.Error == "") return request.Text;
        Debug.LogException(new IOException(request.Error));
        return "";
    }
}
