using Talmet.Security;

namespace Contracts.Tests.StartUp;

public class ClientAuthenticationTests
{
    private static readonly DateTime time = new(2026, 3, 14, 15, 9, 26, 500, DateTimeKind.Utc);

    [Fact]
    public void A_signature_holds_for_one_second_in_any_time_zone()
    {
        var signature = Sign(time);

        Assert.Equal(44, signature.Length);
        Assert.Equal(signature, Sign(time.AddMilliseconds(400)));
        Assert.Equal(signature, Sign(time.ToLocalTime()));
        Assert.NotEqual(signature, Sign(time.AddSeconds(1)));
        Assert.Equal(time.AddMilliseconds(-500), ClientAuthentication.FromUnixTime(ClientAuthentication.ToUnixTime(time)));
    }

    [Theory]
    [InlineData("Az09-_.~", "Az09-_.~")]
    [InlineData("a b", "a%20b")]
    [InlineData("é/+", "%C3%A9%2F%2B")]
    public void Only_unreserved_characters_stay_in_an_address(string text, string encoded) =>
        Assert.Equal(encoded, ClientAuthentication.UrlEncode(text));

    private static string Sign(DateTime time) => ClientAuthentication.SignAuth("token", "secret", "gRPC", "Op", time);
}
