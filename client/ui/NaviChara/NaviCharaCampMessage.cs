using Solvane.Share.Responses.NaviChara;

namespace Solvane.Quorin.Areas.Shared.Scripts.NaviChara;

/// <summary>Something that the navigation character may say, and how often.</summary>
public class NaviCharaCampMessage
{
    public NaviCharaCampMessage()
    {
    }

    public NaviCharaCampMessage(NaviCharaCampMessageMasterResponse master)
    {
        NaviCharaCampMessageCategory = master.NaviCharaCampMessageCategory;
        MessageId = master.MessageId;
        NaviCharaCampMessageType = master.NaviCharaCampMessageType;
        Priority = master.Priority;
        WaitSecond = master.WaitSecond;
        Times = master.Times;
        MessageText = master.MessageText;
        VoiceId = master.VoiceId;
    }

    public NaviCharaCampMessageCategory NaviCharaCampMessageCategory { get; set; }

    /// <summary>0 if it isn't from the master data.</summary>
    public int MessageId { get; set; }

    public NaviCharaCampMessageType NaviCharaCampMessageType { get; set; }

    /// <summary>The smallest comes first.</summary>
    public int Priority { get; set; }

    /// <summary>The silence before it, if it is said to pass the time.</summary>
    public int WaitSecond { get; set; }

    /// <summary>How many times it may still be said.</summary>
    public int Times { get; set; }

    public string MessageText { get; set; } = "";

    /// <summary>Below 1 there is no voice.</summary>
    public int VoiceId { get; set; }

    public static NaviCharaCampMessage CreateCostumeMissMessage() => CreateEnterMessage(Term.Accessory.CrafterNaviCostumeMiss);

    public static NaviCharaCampMessage CreateCrafterChangeMessage() => CreateEnterMessage(Term.Accessory.CrafterNaviChange);

    /// <summary>Something to add after the greeting.</summary>
    public static NaviCharaCampMessage CreateAdditionalMessage(string messateText, int voiceId, int priority) => new()
    {
        NaviCharaCampMessageType = NaviCharaCampMessageType.AfterTransition,
        Priority = priority,
        Times = 1,
        MessageText = messateText,
        VoiceId = voiceId,
    };

    public void DecrementTimes() => Times--;

    private static NaviCharaCampMessage CreateEnterMessage(Enum text) => new()
    {
        NaviCharaCampMessageType = NaviCharaCampMessageType.Transition,
        Priority = 1,
        Times = 1,
        MessageText = text.GetTerm(),
    };
}
