using System.Text.RegularExpressions;

namespace Shanmen.Game;

/// <summary>Asks for a legal name and an identity number, of which only the birthday is kept.</summary>
public sealed partial class UICertificationPanel : AccountPanel
{
    const int ShortestLegalName = 2;

    [Node] InputField nameInput, idInput;
    [Node] Button sure;

    protected override void Wake()
    {
        nameInput.Allows = static rune => IsChinese((char)rune.Value) && rune.IsBmp;
        sure.Clicked += Sure;
    }

    public static bool IsChinese(char c) => c is >= '\u4E00' and <= '\u9FA5';

    void Sure()
    {
        Hint("");
        var id = idInput.Text;
        if (!Pattern().IsMatch(id) || AccountInfoItem.BirthdayIn(id) is null || nameInput.Text.Length < ShortestLegalName)
        {
            Refuse("输入的身份信息有误，请重试", idInput);
            return;
        }
        GameData.Certification(id);
        Clear(nameInput, idInput);
        Loading.Instance!.Hint();
        Loading.Instance.Next(1);
        Active = false;
    }

    const string MonthAndDay = "(0[1-9]|1[0-2])(0[1-9]|[12][0-9]|3[01])";
    const string LongForm = "(18|19|[23][0-9])[0-9]{2}" + MonthAndDay + "[0-9]{3}[0-9Xx]";
    const string ShortForm = "[0-9]{2}" + MonthAndDay + "[0-9]{3}";

    /// <summary>18 characters with the year in full and a check character, or 15 with two digits of the year.</summary>
    [GeneratedRegex("^[1-9][0-9]{5}(" + LongForm + "|" + ShortForm + @")\z")]
    private static partial Regex Pattern();

    // ---- Nothing in the game calls this.

    public static bool CheckString(string s) => s.All(IsChinese);
}
