namespace Solvane.Quorin.Core.Scene;

/// <summary>The answer of a popup that can also be cancelled.</summary>
public class SolvanePopupResult(object? value, bool isCanceled)
{
    public bool IsCanceled { get; } = isCanceled;

    public object? Value { get; } = value;

    public static SolvanePopupResult Success() => new(null, false);

    public static SolvanePopupResult Cancel() => new(null, true);

    public static SolvanePopupResult<T> Success<T>(T value) => new(value, false);

    public static SolvanePopupResult<T> Cancel<T>() => new(default!, true);

    /// <summary>Closes the popup with a value.</summary>
    public static IObservable<Unit> NavigateAsSuccessAsync<T>(T value) => NavigationService.Current.NavigateBackAsync(Success(value)).ToUnit();

    /// <summary>Closes the popup as cancelled.</summary>
    public static IObservable<Unit> NavigateAsCancelAsync<T>() => NavigationService.Current.NavigateBackAsync(Cancel<T>()).ToUnit();
}

/// <inheritdoc/>
public class SolvanePopupResult<T>(T value, bool isCanceled) : SolvanePopupResult(value, isCanceled)
{
    public new T Value => (T)base.Value!;
}
