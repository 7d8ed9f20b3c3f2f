namespace Talmet.Net;

/// <summary>The kinds of device that a client can report to the server.</summary>
public enum DeviceType
{
    Unknown = 0,
    DoCoMo = 1,
    AU = 2,
    SoftBank = 3,
    iOS = 4,
    Android = 5,
    WindowsPhone = 6,
    AndroidWebView = 7,
    iOSWebView = 8,
    AndroidAmazon = 9,
}
