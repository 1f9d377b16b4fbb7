namespace Shanmen.Game;

/// <summary>A name for a stored record. The save files have their own.</summary>
public static class Config
{
    public const string m_SaveStr = "GameSaveinfo";
}

/// <summary>Room for a text in four languages. The game speaks only Chinese, so they are empty.</summary>
public static class LanguageConfig
{
    public const string g_cn_str1 = "", g_en_str1 = "", g_es_str1 = "", g_de_str1 = "";
}
