/*
 * The policy counts as approved while the version kept in the preferences equals the one held
 * here, so another version makes IsApproved false for players who accepted before.
 */
namespace Solvane.Quorin.Core;

/// <summary>The terms of use, which a player must have accepted in their present version.</summary>
public sealed class UsePolicy
{
    private const string ApprovedUsePolicyVersionKey = "ApprovedUsePolicyVersion";
    private const string TextPath = "Title/UsePolicy";

    private string version = "0";

    public string? Text { get; set; }

    public DateTime UpdateTime { get; set; }

    public bool IsApproved => Preferences.Has(ApprovedUsePolicyVersionKey) && Preferences.GetText(ApprovedUsePolicyVersionKey) == version;

    public IObservable<Unit> LoadUsePolicyAsync()
    {
        // Must match the field's initial value, or IsApproved could change by loading. All the
        // work is done at the call, not at the subscription.
        version = "0";
        Text = Resources.Load<string>(TextPath);
        UpdateTime = new(2026, 12, 29);
        return Observable.ReturnUnit();
    }

    public void Approve()
    {
        Preferences.SetText(ApprovedUsePolicyVersionKey, version);
        Preferences.Flush();
    }
}
