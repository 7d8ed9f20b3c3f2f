namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Something that players own, receive or spend, as screens show it.</summary>
public interface ISolvaneObject
{
    ObjectCategory ObjectCategory { get; }

    /// <summary>Its id within the category.</summary>
    int ObjectId { get; }

    string Name { get; }

    string Description { get; }

    /// <summary>What it is counted in.</summary>
    string Unit { get; }

    bool IsGuild { get; }

    int Num { get; }

    AsyncSpriteCache Icon { get; }

    string NameWithNumText { get; }

    /// <summary>Whether icons show the count.</summary>
    Visibility IconNumVisibility { get; set; }

    /// <summary>Whether icons mark it as new.</summary>
    bool IsNew { get; set; }

    /// <summary>Opens the popup that explains it. Gives one value when the player is back.</summary>
    /// <param name="isImproperMoreNavigate">The popup leads no further.</param>
    IObservable<Unit> NavigateToPopupInfo(bool isImproperMoreNavigate);
}
