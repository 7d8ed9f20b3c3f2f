using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>A gesture of the player's avatar.</summary>
public class EmotionObject : SolvaneObjectBase
{
    public EmotionObject(SolvaneObjectResponse entry)
        : this(entry, EmotionMasterCache.ByEmotionId[entry.ObjectId])
    {
    }

    private EmotionObject(SolvaneObjectResponse entry, EmotionMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Name, IconNumVisibility) = (master.Name, Visibility.Collapsed);
}

/// <summary>A voice for the player's avatar.</summary>
public class VoiceObject : SolvaneObjectBase
{
    public VoiceObject(SolvaneObjectResponse entry)
        : base(entry, BuiltIn("Sound"))
    {
        var master = VoiceMasterCache.VoiceByVoiceId[entry.ObjectId];
        (Name, Sex, IconNumVisibility) = (master.Name, master.Sex, Visibility.Collapsed);
    }

    public CharacterSex Sex { get; }
}

/// <summary>A picture for chats.</summary>
public class StampObject : SolvaneObjectBase
{
    public StampObject(SolvaneObjectResponse entry)
        : this(entry, StampMasterCache.ByStampId[entry.ObjectId])
    {
    }

    private StampObject(SolvaneObjectResponse entry, StampMasterResponse master)
        : base(entry, new AsyncSpriteCache(master.StampImage)) =>
        (Name, ShoutEnabled, IconNumVisibility) = (master.Name, master.ShoutEnabled, Visibility.Collapsed);

    /// <summary>It can be shouted in battle.</summary>
    public bool ShoutEnabled { get; }

    public override int GetUserHasNum() =>
        ApplicationContext.Current.User.UserStamps.AllUserStampsOrderByStampId.Value.Any(stamp => stamp.Master.StampId == ObjectId) ? 1 : 0;
}

/// <summary>An honorary title.</summary>
public class TitleObject : SolvaneObjectBase
{
    public TitleObject(SolvaneObjectResponse entry)
        : base(entry, BuiltIn("Crown")) => Name = $"{entry.ObjectCategory.ToTermText()}「{entry.Name}」";
}
