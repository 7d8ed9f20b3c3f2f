namespace Solvane.Share.Enums;

/// <summary>How linking an account with a provider ended.</summary>
public enum AccountOperetaionStatus
{
    FederationSucceeded = 100,
    ExternalAccountAlreadyLinked = 101,
    GameAccountAlreadyLinked = 102,
    TakeOverSucceeded = 200,
    ExternalAccountNotLinked = 201,
    ExternalLoginFailed = 300,
    InvalidHeader = 301,
    FederationRemoved = 400,
    FederationCancelled = 500,
    TakeOverCancelled = 501,
}
