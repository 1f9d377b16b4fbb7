namespace Shanmen.Game;

/// <summary>Knows the language of the system.</summary>
public sealed class LanguageManager : Singleton<LanguageManager>
{
    /// <summary>Two letters, such as "zh".</summary>
    public string getLanguage => App.Current.Options.Language;

    public bool IsChinese => getLanguage == "zh";

    /// <summary>The language is asked for whenever it is needed, so there is nothing to prepare.</summary>
    public void init() { }
}

/// <summary>Gives the label beside it the text for the system's language. Without one the label keeps its own.</summary>
public class TextLanguage : Component
{
    public string Chinese { get; set; } = "";
    public string English { get; set; } = "";
    public string Estonian { get; set; } = "";
    public string French { get; set; } = "";
    public string German { get; set; } = "";

    protected override void Start() => changeTxt();

    public void changeTxt()
    {
        var text = LanguageManager.Instance.getLanguage switch
        {
            "zh" => Chinese,
            "en" => English,
            "et" => Estonian,
            "fr" => French,
            "de" => German,
            _ => "",
        };
        if (text.Length > 0 && Get<Label>() is { } label) label.Text = doChange(text) ?? label.Text;
    }

    /// <summary>What the label shows of a text; null leaves it as it is.</summary>
    protected virtual string? doChange(string text) => text;
}

/// <summary>The same for a text that holds a value, whose place is marked by braces: "第{ }关".</summary>
public sealed class ValueTextLanguage : TextLanguage
{
    public string Value { get; set; } = "";

    public void SetValue(string value)
    {
        Value = value;
        changeTxt();
    }

    protected override string? doChange(string text) =>
        text.Split('{', '}') is [var before, _, var after, ..] ? before + Value + after : null;
}
