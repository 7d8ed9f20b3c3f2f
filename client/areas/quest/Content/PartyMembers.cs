using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

public enum QuestPartyMemberType
{
    Empty,
    Player,
    CpuPlayer,
}

/// <summary>Who stands on one of a party's four places, and which roles the place takes.</summary>
public abstract class PartyMemberBase(PlayerPosition position, QuestRoleLimitationSlot? slot, UserProfileSceneType userProfileSceneType)
{
    public PlayerPosition Position => position;

    public bool IsEveryRoleAvailable => slot is { HasLimitedRoles: false };

    public UserProfileSceneType UserProfileSceneType => userProfileSceneType;

    /// <summary>The story has put them there, and no player can take their place.</summary>
    public virtual bool IsScenarioCharacter => false;

    public abstract RoleType RoleType { get; }

    public abstract string Name { get; }

    public abstract QuestPartyMemberType MemberType { get; }

    public abstract IObservable<Sprite?> FaceIconSprite { get; }

    /// <summary>None for an empty place.</summary>
    public abstract SceneArgsBase? Profile { get; }

    public bool IsAvailable(RoleType role) => slot?.CanJoin(role) ?? false;

    public virtual QuestBattleCpuPlayerRequest? GetCpuPlayerRequest() => null;
}

/// <summary>The player of this device.</summary>
public sealed class PlayerPartyMember(PlayerPosition position, RoleType role, QuestRoleLimitationSlot? slot, UserProfileSceneType type) : PartyMemberBase(position, slot, type)
{
    public override RoleType RoleType => role;

    public override string Name => User.UserInfo.Name.Value;

    public override QuestPartyMemberType MemberType => QuestPartyMemberType.Player;

    public override IObservable<Sprite?> FaceIconSprite => AvatarIconFactory.Instance.CreateAsync(new AvatarIconParameter(User.DeckManager.CurrentDeck.Value.Job.JobId, User.AvatarInfo));

    public override SceneArgsBase Profile => new UserProfileSceneArgs(ApplicationContext.Current.Uid, UserProfileSceneType);

    private static UserModel User => ApplicationContext.Current.User;
}

/// <summary>A companion whom the computer plays.</summary>
public sealed class CpuPlayerPartyMember(QuestCpuPlayerResponse response, QuestRoleLimitationSlot? slot, UserProfileSceneType type) : PartyMemberBase(response.Position, slot, type)
{
    public CpuPlayerResponse CpuPlayer => response.CpuPlayer;

    public override bool IsScenarioCharacter => response.IsFixed;

    public override RoleType RoleType => CpuPlayer.RoleType;

    public override string Name => CpuPlayer.Name;

    public override QuestPartyMemberType MemberType => QuestPartyMemberType.CpuPlayer;

    public override IObservable<Sprite?> FaceIconSprite => LoadFaceAsync(CpuPlayer);

    public override SceneArgsBase Profile => new CpuPlayerProfileSceneArgs(this, requiredNavigateBack: UserProfileSceneType != UserProfileSceneType.Default);

    public static IObservable<Sprite?> LoadFaceAsync(CpuPlayerResponse companion) => companion.FaceIcon is { HasValue: true, Value: { } icon }
        ? icon.LoadSpriteAsync()
        : AvatarIconFactory.Instance.CreateAsync(new AvatarIconParameter(companion.JobId, companion.AvatarInfo));

    public override QuestBattleCpuPlayerRequest GetCpuPlayerRequest() => new()
    {
        CpuPlayerId = CpuPlayer.CpuPlayerId,
        Level = CpuPlayer.Level,
        AppearanceDetailId = CpuPlayer.AppearanceDetailId,
        RequestPosition = Position,
        IsFixed = response.IsFixed,
    };
}

public sealed class EmptyPartyMember(PlayerPosition position, QuestRoleLimitationSlot? slot, UserProfileSceneType type) : PartyMemberBase(position, slot, type)
{
    public override RoleType RoleType => RoleType.None;

    public override string Name => "";

    public override QuestPartyMemberType MemberType => QuestPartyMemberType.Empty;

    public override IObservable<Sprite?> FaceIconSprite => Observable.Return<Sprite?>(null);

    public override SceneArgsBase? Profile => null;
}
