namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Agrees to the message that comes next, whatever it says.</summary>
    protected static void Agree()
    {
        Reach("OkCancelPopUp");
        Tap("ok");
    }

    /// <summary>Has the server refuse the next such call, and agrees to the message that says so.</summary>
    protected static void Refuse(string call, Action cause)
    {
        Mishaps.Next[call] = Mishap.Refused;
        cause();
        Agree(Mishaps.Excuse);
    }
}
