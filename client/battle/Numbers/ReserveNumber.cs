using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A skill's place in the queue, on its button.</summary>
public sealed class ReserveNumber : TalmetBehaviour
{
    [Stored]
    private UIImageNumber _reserveNumberImage = null!;

    [Stored]
    private UIImageNumber _reserveNumberGrayImage = null!;

    /// <summary>Knows the triggers "Begin" and "End".</summary>
    [Stored]
    public Animator ReserveAnimator { get; set; } = null!;

    public void SetNumber(long number) => _reserveNumberImage.Number = _reserveNumberGrayImage.Number = number;
}
