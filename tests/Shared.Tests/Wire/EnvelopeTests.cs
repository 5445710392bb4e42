/*
 * Tests the messages between client and server: encryption in both directions, the JSON envelope
 * around an answer, and the errors for texts that aren't one. Envelope.Write plays the server and
 * SuccessResponse.Read the client, with LaunchResponse as the sample answer. Cipher builds both
 * ends of an encrypted connection, and each end has one key for sending and another for receiving.
 */
using System.Security.Cryptography;
using Nexa;

namespace Sixfold.Tests.Wire;

public class EnvelopeTests
{
    private static readonly DateTime Now = new(2026, 6, 1, 5, 0, 0);

    [Theory]
    [InlineData(CryptoObjectConstants.CyptoType.None, CipherMode.CBC)]
    [InlineData(CryptoObjectConstants.CyptoType.AES, CipherMode.CBC)]
    [InlineData(CryptoObjectConstants.CyptoType.Custrom, CipherMode.ECB)]
    [InlineData(CryptoObjectConstants.CyptoType.TripleDES, CipherMode.ECB)]
    public void Messages_travel_there_and_back(CryptoObjectConstants.CyptoType type, CipherMode mode)
    {
        // The two ends have the same keys in swapped roles: what the client encrypts with, the
        // server decrypts with, and the other way round.
        var (client, server) = (Cipher(type, mode, "client-to-server", "server-to-client"), Cipher(type, mode, "server-to-client", "client-to-server"));
        Assert.Equal("Grüße", server.decrypto(client.encrypto("Grüße")));
        var sent = new LaunchResponse { AssetVersionAtBoot = "はい", UpdateTermsOfServiceDate = new(2025, 1, 2), SessionId = "s" };
        // Without encryption the envelope is written with no cipher at all, while the client still
        // reads it through its own of type None.
        var text = Envelope.Write(sent, Now, type == CryptoObjectConstants.CyptoType.None ? null : server);
        var got = SuccessResponse.Read<LaunchResponse>(new(new Dictionary<string, string>(), text, client));
        // FightSessionId wasn't set before sending and arrives as an empty string, not as null.
        Assert.Equal(("はい", new DateTime(2025, 1, 2), "", "s", Now), (got.AssetVersionAtBoot, got.UpdateTermsOfServiceDate, got.FightSessionId, got.SessionId, got.ServerTime));
    }

    [Fact]
    public void Keys_in_the_servers_own_spelling_are_understood()
    {
        // Keys are matched without regard to case and underscores, so even "fight__session_id_"
        // finds FightSessionId. A null stays null, and a date missing from the result keeps its
        // default value.
        var got = SuccessResponse.Read<LaunchResponse>(new("""{"param":{"version":"1.0","supported":"1.0.2","result_code":0,"server_time":"2026/06/01 05:00:00","asset_version":null,"session_id":null,"result":{"fight__session_id_":"f"}}}"""));
        Assert.Equal(("f", null, default), (got.FightSessionId, got.AssetVersionAtBoot, got.UpdateTermsOfServiceDate));
        Assert.Equal("1.0.2", got.SupportedVersion!.ToString());
    }

    /// <summary>
    /// Both cases send the same message and session id. With a result code other than success the
    /// result is dropped, so FightSessionId is null, and the message comes through for Maintenance
    /// only.
    /// </summary>
    [Theory]
    [InlineData(ErrorCode.Not_Enough_Gem, null)]
    [InlineData(ErrorCode.Maintenance, "back at noon")]
    public void A_refusal_carries_only_its_envelope(ErrorCode code, string? message)
    {
        var got = SuccessResponse.Read<LaunchResponse>(new(Envelope.Write(new LaunchResponse { ResultCode = code, ErrorMessage = "back at noon", FightSessionId = "f" }, Now)));
        Assert.Equal((code, message, null), (got.ResultCode, got.ErrorMessage, got.FightSessionId));
    }

    /// <summary>
    /// The error tells how far reading got. Text without a usable Param object is a server error, a
    /// missing key such as ServerTime a KeyNotFoundException, and a value of the wrong kind an
    /// InvalidCastException; 0.0 doesn't pass as the whole number 0. Assert.Throws wants exactly
    /// these types, so a derived exception would fail the test.
    /// </summary>
    [Theory]
    [InlineData("", typeof(InternalServerErrorException))]
    [InlineData("<html>", typeof(InternalServerErrorException))]
    [InlineData("""{"Param":null}""", typeof(InternalServerErrorException))]
    [InlineData("""{"Param":5}""", typeof(InternalServerErrorException))]
    [InlineData("""{"Param":"not-base64"}""", typeof(InternalServerErrorException))]
    [InlineData("[]", typeof(InvalidCastException))]
    [InlineData("""{"Other":1}""", typeof(KeyNotFoundException))]
    [InlineData("""{"Param":{"Version":"1.0","Supported":"1.0","ResultCode":0,"AssetVersion":"","SessionId":"","Result":{}}}""", typeof(KeyNotFoundException))]
    [InlineData("""{"Param":{"Version":"1.0","Supported":"1.0","ResultCode":0.0,"ServerTime":"2026/06/01","AssetVersion":"","SessionId":"","Result":{}}}""", typeof(InvalidCastException))]
    [InlineData("""{"Param":{"Version":"1.0","Supported":"1.0","ResultCode":0,"ServerTime":"2026/06/01","AssetVersion":"","SessionId":"","Result":{"FightSessionId":7}}}""", typeof(InvalidCastException))]
    public void Anything_but_an_answer_fails(string text, Type error) => Assert.Throws(error, () => SuccessResponse.Read<LaunchResponse>(new(text)));

    [Fact]
    public void Another_key_doesnt_open_a_message()
    {
        // Both keys are exactly 16 characters long, so PadRight leaves them alone and they really
        // differ. Keys, vector and text are fixed, which makes the outcome the same in each run.
        var sent = Cipher(CryptoObjectConstants.CyptoType.AES, CipherMode.CBC, "one key 16 bytes", "").encrypto("a text");
        Assert.ThrowsAny<Exception>(() => Cipher(CryptoObjectConstants.CyptoType.AES, CipherMode.CBC, "", "key 16 bytes two").decrypto(sent));
    }

    /// <summary>
    /// Pads keys to 16 characters with spaces, so an unused direction can be given as "". Longer
    /// keys aren't shortened. Both ends share one start vector, without which CBC wouldn't give
    /// back the first block.
    /// </summary>
    private static CryptoObject Cipher(CryptoObjectConstants.CyptoType type, CipherMode mode, string send, string receive) =>
        CryptoObject.create(new() { Type = type, Mode = mode, EncKey = send.PadRight(16), DecKey = receive.PadRight(16), StartVector = "0123456789abcdef" });
}
