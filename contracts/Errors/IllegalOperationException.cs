namespace Solvane.Share.Exceptions;

/// <summary>Something was asked for that the game's state does not allow.</summary>
public class IllegalOperationException : Exception
{
    public IllegalOperationException()
    {
    }

    public IllegalOperationException(string message)
        : base(message)
    {
    }
}
