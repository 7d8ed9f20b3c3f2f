namespace Engine;

public enum LocationServiceStatus
{
    Stopped,
    Initializing,
    Running,
    Failed,
}

/// <summary>Where the device is. Lengths are in metres, the time in seconds since 1970.</summary>
public readonly record struct LocationInfo(
    float Latitude, float Longitude, float Altitude, float HorizontalAccuracy, float VerticalAccuracy, double Timestamp);

/// <summary>Finds out where the device is. A desktop doesn't know, so that players count as having switched it off.</summary>
public class LocationService
{
    public virtual bool IsEnabledByUser => false;

    public virtual LocationServiceStatus Status => LocationServiceStatus.Stopped;

    public virtual LocationInfo LastData => default;

    public virtual void Start(float desiredAccuracy = 10, float updateDistance = 10)
    {
    }

    public virtual void Stop()
    {
    }
}
