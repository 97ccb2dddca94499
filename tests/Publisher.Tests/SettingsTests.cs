using ZorvSDK.Core;

namespace ZorvSDK.Tests;

public sealed class SettingsTests : SdkTest
{
    [Theory]
    [InlineData(null, Settings.EXAMPLE_APP_ID, "Settings : ZorvMobileSdkSettingsJson.json not exist")]
    [InlineData("", Settings.EXAMPLE_APP_ID, "Settings : ZorvMobileSdkSettingsJson.json is empty")]
    [InlineData("{", Settings.EXAMPLE_APP_ID, "Settings : Use default ZorvMobileSdkSettingsJson")]
    [InlineData("""{"appId":"X"}""", "X", "googleWebClientId key not found.")]
    [InlineData("""{"appId":5,"targetStore":"google"}""", "", "Settings : Requested value 'google' was not found.")]
    public void A_problem_in_the_settings_is_logged_and_bridged_by_a_default(string? resource, string appId, string logged)
    {
        Settings.Instance = Settings.Parse(resource);
        Assert.Equal((appId, Settings.StoreType.Google), (Settings.AppId, Settings.TargetStore));
        Assert.Contains(logged, LogLines);
    }

    [Theory]
    [InlineData("api_gate_timeout", "1000", "1000")]
    [InlineData("api_gate_timeout", "999", null)]
    [InlineData("store_type", "OneStore", "OneStore")]
    [InlineData("enable_log", "TRUE", "True")]
    [InlineData("pg_id", "5", null)]
    [InlineData("api_url", "http://api.example", null)]
    [InlineData("store_web_url", null, null)]
    [InlineData("unknown", "x", null)]
    public void The_environment_takes_all_entries_or_none(string key, string? value, string? stored)
    {
        var environment = new SdkEnvironment();
        bool accepted = environment.SetEnvironment(new Dictionary<string, string?> { ["one_store_aid"] = "aid", [key] = value });

        Assert.Equal(stored != null, accepted);
        Assert.Equal(accepted ? "aid" : null, environment.OneStoreAID);
        if (accepted)
            Assert.Equal(stored, environment.GetEnvironment()[key]);
    }

    [Fact]
    public void Remote_data_sets_only_its_own_keys_and_each_by_itself()
    {
        var environment = new SdkEnvironment();
        environment.SetEnvironmentWithCustomData(
            new Dictionary<string, string?> { ["api_url"] = "https://api.example", ["pg_id"] = "7", ["store_app_url"] = "y" });
        Assert.Equal((null, 1, "y"), (environment.ApiUrl, environment.PgId, environment.StoreAppUrl));
    }
}
