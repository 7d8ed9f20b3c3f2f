/*
 * Checks how ConfigurationManager reads flat JSON settings, and what it does with missing or unfit
 * ones. The constructor points the static Resources.ContentRoot at a temporary folder; Write puts
 * a file in its resources folder and ReloadConfig loads it by name without the extension. Both
 * classes keep static state, so Dispose has to put it back.
 */
using Talmet.Quorin.Configuration;

namespace Foundation.Tests;

public sealed class ConfigurationManagerTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the root from before the
    /// change.
    /// </summary>
    private readonly string formerRoot = Resources.ContentRoot;

    public ConfigurationManagerTests()
    {
        Directory.CreateDirectory(Path.Combine(root, "resources"));
        Resources.ContentRoot = root;
    }

    public void Dispose()
    {
        // The root goes back first, since the default settings are then loaded from it, and the
        // folder is deleted last.
        Resources.ContentRoot = formerRoot;
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        Directory.Delete(root, true);
    }

    [Fact]
    public void Settings_come_from_a_resource_and_missing_ones_have_defaults()
    {
        Write("appconfig.test", """{"IsDebug": true, "ApiEndPoint": "https://localhost", "AssetBundleBaseURL": null}""");
        ConfigurationManager.ReloadConfig("appconfig.test");
        Assert.True(ConfigurationManager.IsDebug);
        Assert.Equal("https://localhost", ConfigurationManager.ApiEndPoint);
        Assert.Null(ConfigurationManager.AssetBundleBaseURL);
        Assert.Equal("0.0.1", ConfigurationManager.ApplicationVersion);

        // A missing resource does not throw, and the settings loaded before don't linger: IsDebug
        // falls back to false.
        ConfigurationManager.ReloadConfig("appconfig.none");
        Assert.False(ConfigurationManager.IsDebug);
        Assert.Null(ConfigurationManager.ApiEndPoint);
    }

    [Theory]
    [InlineData("""{"a": {}}""", "Can not deserialize value as non primitive type 'StartObject'.")]
    [InlineData("""{"a": [1]}""", "Can not deserialize value as non primitive type 'StartArray'.")]
    [InlineData("""{1: 2}""", "Can not deserialize. TokenType='Number'.")]
    public void Only_a_flat_object_is_accepted(string text, string message) =>
        Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => ConfigurationManager.LoadFromJson(text)).Message);

    [Fact]
    public void A_setting_of_another_type_is_an_error()
    {
        Write("appconfig.wrong", """{"IsDebug": "true"}""");
        // Loading accepts the text "true"; the error comes when the property is read, because the
        // value is cast and not converted.
        ConfigurationManager.ReloadConfig("appconfig.wrong");
        Assert.Throws<InvalidCastException>(() => ConfigurationManager.IsDebug);
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(root, "resources", $"{name}.json"), text);
}
