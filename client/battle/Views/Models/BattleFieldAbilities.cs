namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A battle in which the fallen are raised with a button.</summary>
public interface IManualResurrectionField
{
    IReadOnlyReactiveProperty<bool> CanResurrection { get; }

    IReadOnlyReactiveProperty<int> RemainResurrectCount { get; }

    IObservable<Unit> ResurrectionCommandAsync(int memberId);
}

/// <summary>A battle in which members wear a mask while nobody operates them.</summary>
public interface IMaskedBattleField
{
    bool IsFirstAppliedImmediateParameters { get; }

    /// <summary>The member's face accessory, now and whenever it changes; 0 is none.</summary>
    IObservable<int> GetMemberFaceAccessoryId(int memberId);
}

/// <summary>A battle that keeps the sum of the user's goisu points itself.</summary>
public interface IGoisuPointField
{
    IReadOnlyReactiveProperty<uint> DerivedGoisuP { get; }
}
