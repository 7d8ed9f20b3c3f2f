namespace Talmet.Quorin.Scene;

/// <summary>Usual answers of a scene that someone waits for.</summary>
public enum DialogResult
{
    None,
    OK,
    Cancel,
    Abort,
    Ignore,
    Retry,
    Yes,
    No,
}
