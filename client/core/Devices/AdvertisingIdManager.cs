namespace Solvane.Quorin.Core;

/// <summary>Tells the server the device's advertising id, once.</summary>
public static class AdvertisingIdManager
{
    private const string RegisteredKey = "__AdvertisingIdRegisteredKey__";

    public static IObservable<Unit> RegisterAdvertisingId() => Preferences.Has(RegisteredKey)
        ? Observable.ReturnUnit()
        : DeviceServices.GetAdvertisingId().SelectMany(static id =>
        {
            if (string.IsNullOrEmpty(id))
            {
                return Observable.ReturnUnit();
            }

            Preferences.SetText(RegisteredKey, id);
            return new SolvaneClient().User.RegisterAdvertisingIdAsync(id);
        });
}
