namespace Solvane.Quorin.Logics.Initial;

/// <summary>Asks the server whether this device is too weak for the game.</summary>
public sealed class DeviceSpecificationChecker
{
    public IObservable<bool> IsInvalidSpecificationAsync() => new SolvaneClient().Loading.IsInvalidSpecificationAsync(
        OperationgSystemType.Android, Device.OperatingSystem, "", Device.MemoryMegabytes);
}
