namespace Solvane.Share.Responses.NaviChara;

/// <summary>One line of the navigation character.</summary>
[MessagePackObject]
public class NaviCharaCampMessageMasterResponse
{
    /// <summary>The screen that the line belongs to.</summary>
    [Key(0)]
    public NaviCharaCampMessageCategory NaviCharaCampMessageCategory { get; set; }

    /// <summary>Id of the line.</summary>
    [Key(1)]
    public int MessageId { get; set; }

    /// <summary>When the line is spoken.</summary>
    [Key(2)]
    public NaviCharaCampMessageType NaviCharaCampMessageType { get; set; }

    /// <summary>Order of choice.</summary>
    [Key(3)]
    public int Priority { get; set; }

    /// <summary>For a wait line.</summary>
    [Key(4)]
    public int WaitSecond { get; set; }

    /// <summary>How many times the line may be spoken each time the screen's lines are set.</summary>
    [Key(5)]
    public int Times { get; set; }

    /// <summary>The text of the line.</summary>
    [Key(6)]
    public string MessageText { get; set; } = null!;

    /// <summary>Number of the voice cue spoken with the line.</summary>
    [Key(7)]
    public int VoiceId { get; set; }
}
