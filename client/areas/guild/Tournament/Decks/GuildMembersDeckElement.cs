using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

/// <summary>A member of a guild with the deck of their last battle.</summary>
public sealed class GuildMembersDeckElement : SolvaneCompletedInitializationNotificator
{
    private const int CharacterCount = 10;

    private readonly GuildBattleLastDeckResponse response;
    private readonly GuildMembersDeckPopupSceneArgs guild;

    public GuildMembersDeckElement(GuildBattleLastDeckResponse response, GuildMembersDeckPopupSceneArgs guild)
    {
        (this.response, this.guild) = (response, guild);
        var (deck, user) = (response.CurrentDeck, response.UserResponse);
        FaceIcon = LazyObservable.Create<Sprite?>(() => AvatarIconFactory.Instance.CreateAsync(new AvatarIconParameter(deck.Deck.JobId, user.AvatarInfo)).DefaultIfEmpty());
        var job = Array.Find(deck.Jobs, one => one.JobId == deck.Deck.JobId);
        TotalPower = job is null ? 0 : new FriendDeck(user.Uid, deck).TotalParameter;
        foreach (var position in Enumerable.Range(1, CharacterCount))
        {
            DeckElements.Add(deck.DeckCharacterEntities.GetValueOrDefault(position) is { } character ? new GuildMemberDeckCharacter(character) : GuildMemberDeckCharacter.Invalid);
        }

        DeckElements.Add(SkillOf(job?.CommandSkill1));
        DeckElements.Add(SkillOf(job?.CommandSkill2));
    }

    public LazyObservable<Sprite?> FaceIcon { get; }

    public int Rank => response.UserResponse.Level;

    public string UserName => response.UserResponse.Name;

    public RoleType RoleType => response.CurrentDeck.Deck.RoleType;

    public string AppealMessage => response.UserResponse.UserMessage ?? "";

    public string BattleFieldName => response.Field == GuildBattleFieldType.None ? "" : response.Field.FieldName();

    public int TotalPower { get; }

    /// <summary>Ten characters, then the job's two skills.</summary>
    public ReactiveCollection<IGuildMemberDeckElement> DeckElements { get; } = [];

    public IObservable<Unit> ShowDetailAsync() =>
        NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(response, guild.GuildId, guild.GuildName, guild.BattleStartTime), SceneStackOperation.Push);

    public override IObservable<Unit> WaitInitializationAsync() =>
        DeckElements.Select(static element => element.WaitInitializationAsync()).Prepend(base.WaitInitializationAsync()).Concat().LastAsync();

    private static GuildMemberDeckSkill SkillOf(ViewableCommandSkillResponse? skill) => skill is null ? GuildMemberDeckSkill.Invalid : new(skill);
}

/// <summary>A place in the deck. It tells when its picture is there.</summary>
public interface IGuildMemberDeckElement : ICompletedInitializationNotificator
{
    /// <summary>Nothing stands in the place.</summary>
    bool IsInvalid { get; }
}

public sealed class GuildMemberDeckCharacter : SolvaneCompletedInitializationNotificator, IGuildMemberDeckElement
{
    public GuildMemberDeckCharacter(CharacterResponse character)
    {
        if (!CommandSkillMasterCache.ByCommandSkillId.TryGetValue(character.CommandSkill.CommandSkillId, out var skill) || character.CommandSkill.SourceCharacterId is null
            || !CharacterMasterCache.ByCharacterId.TryGetValue(character.CharacterId, out var master))
        {
            IsInvalid = true;
            return;
        }

        (Level, CharacterIcon, Rank, CommandSkillCategory) = (character.Level, master.IconSmall, master.Rank, skill.CommandSkillCategory);
    }

    private GuildMemberDeckCharacter() => IsInvalid = true;

    public static GuildMemberDeckCharacter Invalid => new();

    public bool IsInvalid { get; }

    public AsyncSpriteCache? CharacterIcon { get; }

    public CharacterRank Rank { get; }

    public CommandSkillCategory CommandSkillCategory { get; }

    public int Level { get; }
}

public sealed class GuildMemberDeckSkill : SolvaneCompletedInitializationNotificator, IGuildMemberDeckElement
{
    public GuildMemberDeckSkill(ViewableCommandSkillResponse response)
    {
        if (!CommandSkillMasterCache.ByCommandSkillId.TryGetValue(response.CommandSkillId, out var skill))
        {
            IsInvalid = true;
            return;
        }

        (SkillName, CommandSkillCategory) = (skill.Name, skill.CommandSkillCategory);
        SkillIcon = LazyObservable.Create(() => CommandSkillIcons.Find(skill, response.SourceCharacterId, isSmall: false) is { } icon ? icon.LoadSpriteAsync() : Observable.Return<Sprite?>(null));
    }

    private GuildMemberDeckSkill() => IsInvalid = true;

    public static GuildMemberDeckSkill Invalid => new();

    public bool IsInvalid { get; }

    public LazyObservable<Sprite?>? SkillIcon { get; }

    public CommandSkillCategory CommandSkillCategory { get; }

    public string SkillName { get; } = "";
}
