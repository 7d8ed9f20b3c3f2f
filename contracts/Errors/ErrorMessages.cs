namespace Solvane.Share.Responses;

[MessagePackObject]
public class ErrorMessageResponse
{
    /// <summary>Title of the message popup.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    /// <summary>Body of the message popup.</summary>
    [Key(1)]
    public string Message { get; set; } = null!;
}

[MessagePackObject]
public class ReturnToTitleErrorResponse
{
    /// <summary>Body of the critical-error screen.</summary>
    [Key(0)]
    public string Message { get; set; } = null!;
}
