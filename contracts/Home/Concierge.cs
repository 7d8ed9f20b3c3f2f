using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Help;

namespace Solvane.Share.Responses.Concierge;

/// <summary>What the concierge recommends to do next.</summary>
[Union(0, typeof(ConciergeRecommendActionResponse))]
[Union(1, typeof(ConciergeRecommendNewsResponse))]
[Union(2, typeof(ConciergeRecommendQuizResponse))]
public interface IConciergeRecommendActionResponse
{
    Guid SuggestionId { get; }

    ConciergeRecommendAction Action { get; }

    string? Message { get; }

    QuorinAssetSourceResponse? IconAsset { get; }

    QuorinAssetSourceResponse? BalloonAsset { get; }
}

/// <summary>A dated concierge icon.</summary>
[MessagePackObject]
public class ConciergeIconMasterResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public DateTime StartDate { get; set; }

    [Key(2)]
    public DateTime EndDate { get; set; }

    [Key(3)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}

[MessagePackObject]
public class ConciergeRecommendActionResponse : IConciergeRecommendActionResponse
{
    public ConciergeRecommendActionResponse()
    {
    }

    [SerializationConstructor]
    public ConciergeRecommendActionResponse(
        Guid suggestionId,
        ConciergeRecommendAction action,
        string message,
        QuorinAssetSourceResponse iconAsset,
        QuorinAssetSourceResponse balloonAsset)
    {
        SuggestionId = suggestionId;
        Action = action;
        Message = message;
        IconAsset = iconAsset;
        BalloonAsset = balloonAsset;
    }

    [Key(0)]
    public Guid SuggestionId { get; }

    [Key(1)]
    public ConciergeRecommendAction Action { get; }

    [Key(2)]
    public string Message { get; } = null!;

    [Key(3)]
    public QuorinAssetSourceResponse IconAsset { get; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponse BalloonAsset { get; } = null!;
}

[MessagePackObject]
public class ConciergeRecommendNewsResponse : IConciergeRecommendActionResponse
{
    [SerializationConstructor]
    public ConciergeRecommendNewsResponse(
        Guid suggestionId,
        ConciergeRecommendAction action,
        string message,
        QuorinAssetSourceResponse iconAsset,
        QuorinAssetSourceResponse balloonAsset,
        NewsInfoResponse news)
    {
        SuggestionId = suggestionId;
        Action = action;
        Message = message;
        IconAsset = iconAsset;
        BalloonAsset = balloonAsset;
        News = news;
    }

    [Key(0)]
    public Guid SuggestionId { get; }

    [Key(1)]
    public ConciergeRecommendAction Action { get; }

    [Key(2)]
    public string Message { get; } = null!;

    [Key(3)]
    public QuorinAssetSourceResponse IconAsset { get; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponse BalloonAsset { get; } = null!;

    [Key(5)]
    public NewsInfoResponse News { get; } = null!;
}

/// <summary>A recommendation that opens a quiz.</summary>
[MessagePackObject]
public class ConciergeRecommendQuizResponse : IConciergeRecommendActionResponse
{
    [SerializationConstructor]
    public ConciergeRecommendQuizResponse(
        Guid suggestionId,
        ConciergeRecommendAction action,
        string message,
        QuorinAssetSourceResponse iconAsset,
        QuorinAssetSourceResponse balloonAsset,
        int quizId)
    {
        SuggestionId = suggestionId;
        Action = action;
        Message = message;
        IconAsset = iconAsset;
        BalloonAsset = balloonAsset;
        QuizId = quizId;
    }

    [Key(0)]
    public Guid SuggestionId { get; }

    [Key(1)]
    public ConciergeRecommendAction Action { get; }

    [Key(2)]
    public string Message { get; } = null!;

    [Key(3)]
    public QuorinAssetSourceResponse IconAsset { get; } = null!;

    [Key(4)]
    public QuorinAssetSourceResponse BalloonAsset { get; } = null!;

    [Key(5)]
    public int QuizId { get; }
}

/// <summary>The material of the concierge's self-introduction screen.</summary>
[MessagePackObject]
public class SelfIntroductionResponse
{
    [SerializationConstructor]
    public SelfIntroductionResponse(
        SelfIntroductionCharacter character,
        QuorinAssetSourceResponse prefab,
        SkeltonAttachmentResponse[][] skeltonAttachments,
        string[] voiceCueNames)
    {
        Character = character;
        Prefab = prefab;
        SkeltonAttachments = skeltonAttachments;
        VoiceCueNames = voiceCueNames;
    }

    /// <summary>Who introduces herself.</summary>
    [Key(0)]
    public SelfIntroductionCharacter Character { get; }

    /// <summary>Object template of the introduction, loaded and placed by the screen.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Prefab { get; } = null!;

    /// <summary>One inner array per page of the introduction.</summary>
    [Key(2)]
    public SkeltonAttachmentResponse[][] SkeltonAttachments { get; } = null!;

    /// <summary>One voice cue per page.</summary>
    [Key(3)]
    public string[] VoiceCueNames { get; } = null!;
}

/// <summary>One attachment change.</summary>
[MessagePackObject]
public class SkeltonAttachmentResponse
{
    [SerializationConstructor]
    public SkeltonAttachmentResponse(string slotName, string attachmentName)
    {
        SlotName = slotName;
        AttachmentName = attachmentName;
    }

    /// <summary>Slot of the skeleton.</summary>
    [Key(0)]
    public string SlotName { get; } = null!;

    /// <summary>Attachment to show in that slot.</summary>
    [Key(1)]
    public string AttachmentName { get; } = null!;
}
