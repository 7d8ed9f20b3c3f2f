namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>Writes to the support.</summary>
/// <param name="userKey">Names the player while their data aren't loaded.</param>
public sealed class Contact(string userKey = "-")
{
    /// <summary>Opens a mail that tells who the player is and what they play on.</summary>
    public void JumpToMailer(string subject = "", string? network = "", string time = "", string? frequency = "", string steps = "", string problem = "")
    {
        var user = ApplicationContext.Current.User.UserInfo;
        var body = Term.Help.Body.GetTermFormat(
            user?.Name.Value ?? "-", ApplicationContext.Current.Uid, user?.ContactId ?? userKey,
            AppConfig.ApplicationVersion, Device.Model, Device.OperatingSystem, network ?? "", time, frequency ?? "", steps, problem);
        Application.OpenAddress(Term.Help.OpenURLBody.GetTermFormat(Term.Help.EMAIL.GetTerm(), Uri.EscapeDataString(subject), Uri.EscapeDataString(body)));
    }
}
