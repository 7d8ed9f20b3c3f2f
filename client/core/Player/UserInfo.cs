using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>A player's profile: name, looks, words and settings.</summary>
public sealed class UserInfo : DisposableLogicBase
{
    public UserInfo(UserResponse response)
    {
        AvatarInfo = AvatarInfos
            .CombineLatest(AvatarSex, (infos, sex) => infos?.GetValueOrDefault(sex) ?? new())
            .ToReadOnlyReactiveProperty()
            .AddTo(LifetimeDisposables);
        SystemSettings = new(response.SystemSettings);
        UpdateByResponse(response);
    }

    /// <summary>Decks that the player has beyond the usual number, by role.</summary>
    public ReactiveDictionary<RoleType, int> DeckNumPlus { get; } = new();

    public ReactiveProperty<int> AccessoryMaxHasNum { get; } = new();

    public ReactiveProperty<CharacterSex> AvatarSex { get; } = new();

    public ReactiveProperty<Dictionary<CharacterSex, AvatarInfoResponse>?> AvatarInfos { get; } = new();

    /// <summary>The avatar's looks at its present sex.</summary>
    public ReadOnlyReactiveProperty<AvatarInfoResponse> AvatarInfo { get; }

    public UserSystemSettings SystemSettings { get; }

    public ReactiveProperty<string> Name { get; } = new("");

    public string UserMessage => Message.Value;

    /// <summary>What the avatar says by itself in battles: one line for each occasion, some without a text.</summary>
    public AutoSerifResponse[] AutoSerifs { get; private set; } = [];

    public ReactiveProperty<FeelingType> Feeling { get; } = new();

    public ReactiveProperty<string> Message { get; } = new("");

    /// <summary>By this id support knows the player.</summary>
    public string ContactId { get; private set; } = "";

    public void UpdateByResponse(UserResponse response)
    {
        foreach (var (role, count) in response.DeckNumPlus)
        {
            DeckNumPlus[role] = count;
        }

        AvatarSex.Value = response.AvatarSex;
        AvatarInfos.Value = response.AvatarInfos;
        AccessoryMaxHasNum.Value = response.AccessoryMaxHasNum;
        Name.Value = response.Name;
        Feeling.Value = response.Feeling;
        Message.Value = response.UserMessage;
        ContactId = response.ContactId;
        AutoSerifs = [.. Enum.GetValues<AutoSerifType>().Select(type => new AutoSerifResponse
        {
            AutoSerifType = type,
            Text = response.AutoSerifs?.FirstOrDefault(line => line.AutoSerifType == type)?.Text!,
        })];
    }
}
