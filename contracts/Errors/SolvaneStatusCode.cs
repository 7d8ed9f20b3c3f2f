namespace Solvane.Share.Enums;

public enum SolvaneStatusCode
{
    BattleError = 101,
    ForceReturnToTitle = 550,
    Maintenance = 551,
    NewClientReleased = 552,
    AuthenticationFailed = 553,
    BlacklistDetected = 554,
    ErrorMessageResponse = 555,
    PreventDoubleSubmit = 556,
    LostAuthentication = 557,
    CutomeError = 599,
}
