using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>Who stands around the pot: the player, and seven places for others. Whoever puts something in is brought there.</summary>
public sealed partial class CookingModel
{
    private const int ResidentPlaces = 7;
    private const int Unlisted = 999;
    private const int FirstOrder = 50;

    private long _memberActionIdCounter;

    public CookingMemberAvatarInfo? MyAvatar { get; private set; }

    /// <summary>A place without a member is disabled.</summary>
    public List<CookingMemberAvatarInfo> MemberAvatars { get; private set; } = [];

    /// <summary>Whom the server asks for first, then whoever came last.</summary>
    public CookingUser[] GetResidentMembers() =>
    [
        .. Members.Where(static member => member.Uid != Uid)
            .OrderBy(member => Array.IndexOf(ShowAvaterUids, member.Uid) is >= 0 and var place ? place : Unlisted)
            .ThenByDescending(static member => member.LastLoginDate)
            .Take(ResidentPlaces),
    ];

    /// <summary>It can't be seen until somebody places it.</summary>
    public IObservable<AvatarFigure> CreateAvater(SolvaneSceneBase scene, AvatarInfoResponse avatarInfo, int jobId) => AvatarFactory.Instance.CreateAvatar(scene, stencilMaskEnable: false).SelectMany(figure =>
    {
        figure.SetScale(CookingMemberAvatarInfo.Size);
        figure.SortingOrder = FirstOrder;
        figure.ColorSetter!.color = Color.Clear;
        return figure.UpdateAllSlots(avatarInfo, jobId, isHighResolution: true).LastOrDefaultAsync().Select(_ => figure);
    });

    /// <summary>The figures go back to whoever lent them, so nobody may move them any more.</summary>
    public void ForgetAvatars()
    {
        MyAvatar?.Dispose();
        MemberAvatars.ForEach(static member => member.Dispose());
        (MyAvatar, MemberAvatars) = (null, []);
    }

    public IObservable<AvatarFigure> CreateMyAvater(SolvaneSceneBase scene)
    {
        var user = ApplicationContext.Current.User;
        return CreateAvater(scene, user.UserInfo.AvatarInfo.Value, user.UserStatusInfo.DisplayJobId.Value)
            .Do(figure => MyAvatar = new CookingMemberAvatarInfo(figure, Members.First(static member => member.Uid == Uid), this, isEnabled: true));
    }

    /// <summary>One after another. Gives the figures that are there after each.</summary>
    public IObservable<AvatarFigure[]> CreateResidentMemberAvaters(SolvaneSceneBase scene)
    {
        var (residents, user) = (GetResidentMembers(), ApplicationContext.Current.User);
        MemberAvatars = [];
        return Enumerable.Range(0, ResidentPlaces).Select(index => Observable.Defer(() =>
        {
            var member = residents.ElementAtOrDefault(index);
            var figure = member is null
                ? CreateAvater(scene, user.UserInfo.AvatarInfo.Value, user.UserStatusInfo.DisplayJobId.Value)
                : CreateAvater(scene, member.AvaterInfo, member.Job.JobId);
            return figure.Select(made =>
            {
                MemberAvatars.Add(new CookingMemberAvatarInfo(made, member, this, isEnabled: member is not null));
                UpdateActionIds();
                return MemberAvatars.Select(static place => place.Avatar).ToArray();
            });
        })).Concat();
    }

    /// <summary>Lets those who belong to the present pot take the places.</summary>
    public IObservable<Unit> UpdateResidentMemberAvatars()
    {
        var residents = GetResidentMembers();
        return Observable.WhenAll(MemberAvatars.Select((place, index) => place.ChangeUser(residents.ElementAtOrDefault(index)))).Do(_ =>
        {
            UpdateActionIds();
            OnUpdateMemberAvatar.OnNext(Unit.Default);
        });
    }

    /// <summary>The larger, the more recent.</summary>
    public long CreateNewMemberActionId() => ++_memberActionIdCounter;

    public IObservable<SceneObject?> LoadDidezuFaceFigure(Transform objectRoot, int sortingOrder, SortingLayer? layer = null) => CookingAssets.FaceAsync().Select(template =>
    {
        if (template is null)
        {
            return null;
        }

        var face = template.Copy(objectRoot);
        var renderer = face.GetComponent<Renderer>()!;
        (renderer.SortingOrder, renderer.SortingLayerId) = (sortingOrder, (int)(layer ?? SortingLayer.Default));
        face.SetActive(false);
        return face;
    });

    /// <summary>Earlier places count as more recent.</summary>
    private void UpdateActionIds()
    {
        for (var i = MemberAvatars.Count - 1; i >= 0; i--)
        {
            MemberAvatars[i].UpdateActionId();
        }
    }

    /// <summary>Lets a member throw something. One who isn't there takes a free place, or that of whoever has stood idle longest.</summary>
    private void ShowMember(uint uid, CookingMaterial material)
    {
        if (MemberAvatars.Find(place => place is { IsEnable: true, OnChanging: false } && place.Uid == uid) is { } present)
        {
            present.UpdateActionId();
            PutInAction(present, material);
            return;
        }

        var place = MemberAvatars.Where(static place => !place.OnChanging).OrderBy(static place => place.IsEnable).ThenBy(static place => place.LastActionId).FirstOrDefault();
        if (place is not null && !MemberAvatars.Exists(place => place.OnChanging && place.ChangingAfterUid == uid))
        {
            FindMember(uid)
                .SelectMany(member => place.ChangeUserAndAnimation(member))
                .Subscribe(_ => PutInAction(place, material), static error => Logger.Warning(error.ToString()))
                .AddTo(inSessionDisposable);
        }
    }

    /// <summary>Nobody, if the server doesn't know them either.</summary>
    private IObservable<CookingUser> FindMember(uint uid) => Members.Find(member => member.Uid == uid) is { } known
        ? Observable.Return(known)
        : new SolvaneClient().Cooking.GetCookingUnionUserAsync(uid, PotGuildId!.Value).Where(static reply => reply is not null).Select(reply =>
        {
            var member = new CookingUser(reply, reply.GuildId != MyGuildId);
            Members.Add(member);
            return member;
        });
}
