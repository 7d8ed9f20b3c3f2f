using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A good play for the ticker.</summary>
/// <param name="CurrentPlayer">Set if the play is that of the member whom the user operates.</param>
public sealed record GoisuPointFeedLineItemPresenterArgs(string Message, GoisuGrade Grade, uint Point, CurrentPlayer? CurrentPlayer);
