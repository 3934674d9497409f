namespace ZOLT;

/// <summary>The languages that a text file can have. The file bears the language's name.</summary>
public enum Lang
{
    English = 2,
    French,
    German,
    Italian,
    Japanese,
    Russian,
    Spanish,
    ChineseSimplified,
    Portuguese,
    Korean,
    NONE,
}
