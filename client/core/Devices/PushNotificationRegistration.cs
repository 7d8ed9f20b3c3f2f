namespace Solvane.Quorin.Core;

/// <summary>Lets the server send notifications to this device.</summary>
public static class PushNotificationRegistration
{
    private const string TokenKey = "__PushNotificationDeviceTokenKey__";
    private const string VersionKey = "__AppVersion__";

    private static readonly Logger logger = new("PushNotificationRegistration");

    /// <summary>Gives the server the device's token when it has none, asks for one, or the game has a new version.</summary>
    public static IObservable<Unit> Register()
    {
        var isNewRequired = ApplicationContext.Current.User.PushNotifySetting.Value?.NewTokenRequired ?? false;
        if (isNewRequired)
        {
            RemoveStoredPushDeviceToken();
        }

        if (GetPushDeviceTokenStatus(out var stored) == 0)
        {
            logger.Log("更新不要");
            return Observable.ReturnUnit();
        }

        logger.Log("更新必要");
        var token = DeviceServices.RegisterForPush();
        if (string.IsNullOrEmpty(token))
        {
            logger.Log("New Push DeviceToken is Empty");
            return Observable.ReturnUnit();
        }

        if (!isNewRequired && token == stored)
        {
            return Observable.ReturnUnit();
        }

        return new SolvaneClient().User.UpdatePushNotificationDeviceTokenAsync(token).Do(_ => StorePushDeviceToken(token));
    }

    public static void RemoveStoredPushDeviceToken()
    {
        Preferences.Delete(VersionKey);
        Preferences.Delete(TokenKey);
        Preferences.Flush();
    }

    /// <summary>0 when the token was registered by this version of the game, 2 when by another, 1 when there is none.</summary>
    public static int GetPushDeviceTokenStatus(out string? currentDeviceToken)
    {
        currentDeviceToken = Preferences.Has(TokenKey) ? Preferences.GetText(TokenKey) : null;
        if (currentDeviceToken is null)
        {
            return 1;
        }

        var isSameVersion = Preferences.GetText(VersionKey) == AppConfig.ApplicationVersion;
        Preferences.SetText(VersionKey, AppConfig.ApplicationVersion);
        return isSameVersion ? 0 : 2;
    }

    public static void StorePushDeviceToken(string newRegisterId)
    {
        Preferences.SetText(TokenKey, newRegisterId);
        Preferences.SetText(VersionKey, AppConfig.ApplicationVersion);
        Preferences.Flush();
    }
}
