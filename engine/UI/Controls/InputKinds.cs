namespace Engine;

/// <summary>What kind of text a field takes. All but Custom decide the other settings.</summary>
public enum ContentType
{
    Standard = 0,
    Autocorrected = 1,
    IntegerNumber = 2,
    DecimalNumber = 3,
    Alphanumeric = 4,
    Name = 5,
    EmailAddress = 6,
    Password = 7,
    Pin = 8,
    Custom = 9,
}

public enum InputType
{
    Standard = 0,
    AutoCorrect = 1,

    /// <summary>Each character shows as the masking character.</summary>
    Password = 2,
}

public enum LineType
{
    SingleLine = 0,

    /// <summary>Lines break by themselves; Enter ends editing.</summary>
    MultiLineSubmit = 1,

    /// <summary>Enter starts a new line.</summary>
    MultiLineNewline = 2,
}

/// <summary>The keys that a phone would show. A desktop ignores it.</summary>
public enum KeyboardType
{
    Default = 0,
    AsciiCapable = 1,
    NumbersAndPunctuation = 2,
    Url = 3,
    NumberPad = 4,
    PhonePad = 5,
    NamePhonePad = 6,
    EmailAddress = 7,
}

/// <summary>Which characters a field accepts.</summary>
public enum CharacterValidation
{
    None = 0,
    Integer = 1,
    Decimal = 2,
    Alphanumeric = 3,
    Name = 4,
    EmailAddress = 5,
}
